namespace Nimbril;

/// <content>The tables of <see cref="ReferenceStorage"/>: "Config/XScriptableObject" is filled from assets/config/X.csv.</content>
public static partial class Configs
{
    public const string RESOURCE_SHOPIAP_SCRIPTABLEOBJECT = "Config/ShopIAPScriptableObject";
    public const string RESOURCE_OPENCHEST_SCRIPTABLEOBJECT = "Config/OpenChestScriptableObject";
    public const string RESOURCE_REWARD_RUSH_SCRIPTABLEOBJECT = "Config/RewardRushScriptableObject";
    public const string RESOURCE_REWARD_ADVENTURE_SCRIPTABLEOBJECT = "Config/AdventureRewardScriptableObject";
    public const string RESOURCE_REWARD_EVENT_SCRIPTABLEOBJECT = "Config/EventRewardScriptableObject";
    public const string RESOURCE_LUCKY_WHEEL_SCRIPTABLEOBJECT = "Config/LuckyWheelScriptableObject";
    public const string RESOURCE_PAID_LUCKY_WHEEL_SCRIPTABLEOBJECT = "Config/PaidLuckyWheelScriptableObject";
    public const string RESOURCE_COMEBACK_REWARDS_SCRIPTABLEOBJECT = "Config/ComebackRewardsScriptableObject";
    public const string RESOURCE_PIGGY_REWARDS_SCRIPTABLEOBJECT = "Config/PiggyPackRewardsScriptableObject";
    public const string RESOURCE_DIALOGUE_SCRIPTABLEOBJECT = "Config/DialogueScriptableObject";
    public const string RESOURCE_DAILY_REWARDS_SCRIPTABLEOBJECT = "Config/DailyRewardScriptableObject";
    public const string RESOURCE_LUCKY_CARD_SCRIPTABLEOBJECT = "Config/LuckyCardScriptableObject";
    public const string RESOURCE_SUPER_PASS_SCRIPTABLEOBJECT = "Config/SuperPassScriptableObject";
}
