/*
 * Turns each accepted hit into a letter that flies to the goal, while the mailbox keeps its cell.
 * OnDamaged copies the letter, plays the shake and schedules the letter's appearance and flight;
 * OnMailCollected counts goal and score when the flight is over. The other classes create the
 * mailbox on a board, read it from a level and build the two templates.
 */
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>Sends a letter at every hit, for as long as the goal wants some. It stays.</summary>
public sealed class Mailbox2 : Entity
{
    public const float DamagedDuration = 0.4f;
    public const float MailAppearDuration = 0.25f;

    /// <summary>The board goes on a little before the letter arrives.</summary>
    private const float EarlyTime = 0.2f;

    private GameObject _mailbox = null!;
    private ActionBehaviour? _damagedAction;

    public override EntityType Type => EntityType.Mailbox2;

    public override bool WantsHit => true;

    protected override void OnCreate() => _mailbox = gameObject.GetChild("Body")!;

    public override float OnDamaged(DamageType damageType, DamageInfo? damageInfo)
    {
        // A finished goal refuses the hit with -1 and no letter is made. Without a
        // TargetController the hit still counts.
        if (TargetController.Instance is { Finished: true } || !damageType.IsMatchingAdjacentOrSpecialCar())
            return -1;
        // The letter becomes a sibling of the mailbox and starts at its position, inactive until
        // the shake is over.
        var mail = EntityFactory.Instance!.Mail.Copy(transform.Parent);
        mail.transform.Position = transform.Position;
        mail.SetActive(false);
        var wait = GetCollectDelayTime() + PlayDamagedAnimation();
        SelfDelayCall(wait, () => mail.SetActive(true));
        SelfDelayCall(wait + MailAppearDuration, () => PlayCollect(mail, 0, () => OnMailCollected(mail), moveDown: false, null));
        // With no collect delay the letter shows at 0.4 s and takes off at 0.65 s, and the answer
        // is the flight's duration plus 0.45 s.
        return GetCollectTargetDuration(mail) + wait + MailAppearDuration - EarlyTime;
    }

    private void OnMailCollected(GameObject mail)
    {
        SoundManager.PlaySound(SoundFactory.CollectTarget);
        BroadcastTarget();
        MainGame.Instance.AddScore(Configs.MailScore, mail.transform.Position, null, isSmall: true, deltaSortingOrder: 0);
    }

    public float PlayDamagedAnimation()
    {
        _mailbox.Replay(ref _damagedAction, AnimationConfig.TrafficConeDamaged);
        return DamagedDuration;
    }

    /// <summary>The demonstration flies the letter itself.</summary>
    public float InfoOnDamaged(GameObject mail)
    {
        // The caller owns the letter here and can start its flight after the 0.65 s returned; no
        // goal or score is touched.
        SelfDelayCall(PlayDamagedAnimation(), () => mail.SetActive(true));
        return DamagedDuration + MailAppearDuration;
    }
}

public static partial class Configs
{
    public const int MailScore = 100;
}

public abstract partial class BaseBoard<TCell>
{
    public Mailbox2 CreateMailbox2(int row, int column, bool isInfo)
        => CreateEntity<Mailbox2>(EntityFactory.Instance!.Mailbox2, row, column, mailbox => mailbox.InfoOnly = isInfo);
}

public sealed partial class Board
{
    [Kind(EntityType.Mailbox2, Goal = TargetType.CollectMail, Icon = "objects/letter")]
    internal Entity? ReadMailbox2(int row, int column) => CreateMailbox2(row, column, isInfo: false);
}

public sealed partial class EntityFactory
{
    public GameObject Mailbox2 => GetTemplate("Mailbox2");

    public GameObject Mail => GetTemplate("Mail");
}

[Template("Entities/Mailbox2")]
internal sealed class Mailbox2Template() : EntityTemplate("objects/mailbox-letters");

/// <summary>Flies before the mailbox.</summary>
[Template("Entities/Mail")]
internal sealed class MailTemplate() : EntityTemplate("objects/letter")
{
    public override void Build(GameObject root)
    {
        // The base builds first, because the renderer is looked up in what it has built.
        base.Build(root);
        root.GetComponentInChildren<SpriteRenderer>()!.SortingOrder = SortingOrders.MaxObjectAbove;
    }
}
