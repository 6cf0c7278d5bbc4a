using Engine;

public interface ISetLevelStar
{
    void ShowStar(int stars);
}

/// <summary>The stars that the player has won at the level so far.</summary>
public sealed class SetLevelStar : LevelInfoPart, ISetLevelStar
{
    private readonly GameObject[] _imageStars = new GameObject[3];

    public void Build(GameObject row)
    {
        Content = row.Hidden();
        for (var i = 0; i < _imageStars.Length; i++)
        {
            var size = i == 1 ? 122 : 102;
            var place = row.RectChild("Place").Image("icons/icon-star-empty").Sized(size, size)
                .Anchored(Anchor.Bottom, (i - 1) * 116, i == 1 ? 6 : 0).Turned((1 - i) * 10);
            _imageStars[i] = place.RectChild("Star").Image("icons/icon-star-full").Stretched();
        }
    }

    public void ShowStar(int stars)
    {
        Content!.SetActive(true);
        for (var i = 0; i < _imageStars.Length; i++)
            _imageStars[i].SetActive(i < stars);
    }
}
