using Engine;

namespace Nimbril;

public interface ISetUserBorder
{
    /// <param name="userBorder">Counts for the plain style only; silver and gold have their own.</param>
    void SetBorder(Sprite? userBorder, BorderType style);

    void SetBorder(BorderType style);
}

/// <summary>Shows one of three borders around a player's picture.</summary>
public sealed class UserBorderStyle : Component, ISetUserBorder
{
    private GameObject? _borderObject;

    public GameObject BorderFree { get; set; } = null!;

    public GameObject BorderSilver { get; set; } = null!;

    public GameObject BorderGolden { get; set; } = null!;

    public string UserName { get; set; } = "";

    public void SetBorder(Sprite? userBorder, BorderType style)
    {
        SetBorder(style);
        if (style == BorderType.Default)
            Pellwright.Helper.SetSprite(BorderFree, userBorder);
    }

    public void SetBorder(BorderType style)
    {
        _borderObject = style switch
        {
            BorderType.Default => BorderFree,
            BorderType.Silver => BorderSilver,
            BorderType.Golden => BorderGolden,
            _ => _borderObject ?? BorderFree,
        };
        foreach (var border in (GameObject[])[BorderFree, BorderSilver, BorderGolden])
            border.SetActive(border == _borderObject);
    }

    protected override void OnStarted() => SetBorder(BorderType.None);
}
