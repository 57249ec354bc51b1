/** Shows the phone, 390 × 844, in the middle of a wide window, with its back button below. */
export function frame() {
  document.body.style.cssText =
    'margin:0;height:100vh;display:flex;flex-direction:column;align-items:center;justify-content:center;gap:12px;background:#e5e7eb';
  const screen = document.createElement('iframe');
  screen.src = location.href;
  screen.title = 'phone';
  screen.allow = 'camera; microphone; geolocation';
  screen.style.cssText =
    'box-sizing:content-box;width:390px;height:844px;border:8px solid #11151a;border-radius:28px;background:#fff';
  const back = document.createElement('button');
  back.textContent = '◁ 返回';
  back.onclick = () => screen.contentWindow?.phone?.back();
  document.body.append(screen, back);
  Object.defineProperty(window, 'phone', { get: () => screen.contentWindow?.phone });
}
