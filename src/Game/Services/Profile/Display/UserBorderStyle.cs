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
    public UserAvatarBorder[] Borders { get; set; } = [];

    public string UserName { get; set; } = "";

    /// <summary><see cref="BorderType.None"/> keeps the one in use.</summary>
    public void SetBorder(Sprite? userBorder, BorderType style)
    {
        if (style is not (BorderType.Default or BorderType.Silver or BorderType.Golden))
            return;
        foreach (var border in Borders)
            border.SetUserAvatarBorder(userBorder, style);
    }

    public void SetBorder(BorderType style) => SetBorder(null, style);
}

/// <summary>A border that shows for its own style only.</summary>
public sealed class UserAvatarBorder : Component
{
    public BorderType BorderType { get; set; }

    /// <param name="border">For the plain style; null keeps the drawing.</param>
    public void SetUserAvatarBorder(Sprite? border, BorderType borderType)
    {
        gameObject.SetActive(borderType == BorderType);
        if (borderType == BorderType && borderType == BorderType.Default)
            Pellwright.Helper.SetSprite(gameObject, border);
    }
}
