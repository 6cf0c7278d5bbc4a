// The game in its real window, with a guide who opens every screen and prints what it cost.
// It takes the number of rounds, and then the game's options. With 0 it only hurries through, to fill the cache of art.
using System;
using System.Runtime.InteropServices;
using Engine;
using Engine.Desktop;
using Nimbril;

var rounds = int.Parse(args[0]);
var options = DesktopOptions.Parse(args[1..]) with { IsFast = rounds == 0 };
WarmUp.Begin(options.GetFolders(nameof(Guide)));
var host = new DesktopHost(nameof(Guide), options);
var sprites = (SvgSprites)host.Sprites;
if (options.IsFast)
    sprites.BeginDrawingAhead();
var status = host.Run(new TypeCatalog(typeof(Messenger).Assembly), Scenes.Loading, () =>
{
    Loading.StartLevel = options.Level;
    var guide = new GameObject(nameof(Guide)).AddComponent<Guide>();
    guide.Rounds = Math.Max(1, rounds);
    guide.gameObject.KeepAcrossScenes();
    host.FrameDone += guide.Count;
    // A screen waits for each picture. Without one, frames would queue up in the driver, and their cost would hit a later one.
    var finish = new Lazy<Finish>(static () => Marshal.GetDelegateForFunctionPointer<Finish>(SdlWindow.GetProcAddress("glFinish")));
    host.FrameDone += (_, _) => finish.Value();
});
if (options.IsFast)
    await sprites.DrawingAhead;
return status;

internal delegate void Finish();
