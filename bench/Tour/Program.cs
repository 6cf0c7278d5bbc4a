// The game in its real window, with a guide who opens every screen and prints what it cost.
// It takes the number of rounds, and then the game's options.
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
});
