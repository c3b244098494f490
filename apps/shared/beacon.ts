/** Loads the outside web-analytics script, only where a build names its address and a site token. */
const { VITE_BEACON_URL: address, VITE_BEACON_TOKEN: token } = import.meta.env;

if (address && token && location.protocol.startsWith('http')) {
  const script = document.createElement('script');
  script.defer = true;
  script.src = address;
  script.dataset.token = token;
  document.head.append(script);
}
