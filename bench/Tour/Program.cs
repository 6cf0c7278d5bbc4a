// The game in its real window, with a guide who opens every screen and prints what it cost.
// It takes the number of rounds, and then the game's options.
using System.Runtime.InteropServices;
using Engine;
using Engine.Desktop;
using Nimbril;

var options = DesktopOptions.Parse(args[1..]);
WarmUp.Begin(options.GetFolders(nameof(Guide)));
var host = new DesktopHost(nameof(Guide), options);
return host.Run(new TypeCatalog(typeof(Messenger).Assembly), Scenes.Loading, () =>
{
    Loading.StartLevel = options.Level;
    var guide = new GameObject(nameof(Guide)).AddComponent<Guide>();
    guide.Rounds = int.Parse(args[0]);
    guide.gameObject.KeepAcrossScenes();
    host.FrameDrawn += guide.Count;
    // A screen waits for each picture. Without one, frames would queue up in the driver, and their cost would hit a later one.
    var finish = Marshal.GetDelegateForFunctionPointer<Finish>(SdlWindow.GetProcAddress("glFinish"));
    host.FrameDrawn += (_, _) => finish();
});

internal delegate void Finish();
