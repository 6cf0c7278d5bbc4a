namespace Engine.Desktop;

internal sealed class DrawingCheck : ICheck
{
    public void Run() => (Game.Current.Host.Sprites as SvgSprites)?.DrawAll();
}
