using System;
using Engine;
using Nimbril;

/// <summary>Shows the player's coins, and counts up while new ones fly in.</summary>
public sealed class UserCoins : Component
{
    public GameObject? TextCoin { get; set; }

    public int CurrentCoin { get; private set; }

    protected override void OnEnabled() => SetTextCoin(GamePrefs.Coins);

    protected override void OnStarted()
    {
        OnCoinsChanged(GamePrefs.Coins);
        Messenger.AddListener<int>(EventID.CoinsChanged, OnCoinsChanged);
        Messenger.AddListener<ItemType, int>(EventID.ItemChanged, OnItemChanged);
    }

    protected override void OnRemoved()
    {
        Messenger.RemoveListener<int>(EventID.CoinsChanged, OnCoinsChanged);
        Messenger.RemoveListener<ItemType, int>(EventID.ItemChanged, OnItemChanged);
    }

    private void OnCoinsChanged(int coins)
    {
        CurrentCoin = coins;
        SetTextCoin(coins);
    }

    private void OnItemChanged(ItemType itemType, int amount)
    {
        if (itemType == ItemType.Coin)
            OnCoinsChanged(CurrentCoin + amount);
    }

    private void SetTextCoin(int coins) => PanelHelper.SetText(TextCoin, Math.Max(coins, 0).ToScoresString());
}
