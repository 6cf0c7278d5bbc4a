using Engine;

namespace Nimbril;

/// <summary>For whoever draws a district: shows one zone after the other whole, with its buttons. The arrow keys turn the pages.</summary>
[Scene("Districts")]
internal sealed class DistrictsScene : SceneBuilder
{
    public override void Build()
    {
        new GameObject("Camera").With<Camera>(static camera => camera.OrthographicSize = MapLayout.ZoneHeight / 2 + 1);
        new GameObject("Zones").With<Pages>();
    }

    private sealed class Pages : Component
    {
        private int _indexZone;

        protected override void OnStarted() => Show();

        protected override void OnFrame()
        {
            var turn = Input.IsPressed(Key.Right) ? 1 : Input.IsPressed(Key.Left) ? -1 : 0;
            if (turn == 0)
                return;
            _indexZone = int.Max(0, _indexZone + turn);
            Show();
        }

        private void Show()
        {
            for (var i = 0; i < transform.ChildCount; i++)
                transform.GetChild(i).gameObject.Destroy();
            for (var above = -1; above <= 1; above++)
            {
                var zone = Resources.Load<GameObject>(ZoneTemplate.Path)!.Copy(transform).At(0, above * MapLayout.ZoneHeight);
                zone.GetComponent<Zone>()!.SetData(_indexZone + above, null);
            }
            foreach (var place in District.OfZone(_indexZone).GetLook(_indexZone).Layout.Positions)
                gameObject.Child("Button").Drawn("map/level-button-open").At(place.X, place.Y);
            District.FreeAllBut(_indexZone - 1, _indexZone + 1);
        }
    }
}
