using Engine;
using Engine.Drawing;
using Engine.Typography;
using Game.Kit.Surfaces;
using Game.Players;

namespace Game.Spare;

/// The base class for badges that show what the player can upgrade, such as a hero's rank.
public abstract class BaseUpgradeNotification : Component
{
    const int MaxNumber = 99;

    public enum NotificationType { None = 0, RankUp = 1, HeroPoints = 2, UpgradePoints = 3, General = 4 }

    public required SpriteGraphic background { get; init; }

    /// The icon that shows what the player can do, for example a star if a hero can gain a rank.
    public required SpriteGraphic foreground { get; init; }
    public required Label numbers { get; init; }

    public NotificationType notificationType { get; private set; }

    public IPlayer? LocalPlayer
    {
        get;
        set
        {
            if (field == value) return;
            if (field is not null) UnregisterFromEvents(field);
            field = value;
            if (field is not null) RegisterToEvents(field);
        }
    }

    public void Init(IPlayer? player)
    {
        LocalPlayer = player;
        UpdateNotification();
    }

    public abstract void UpdateNotification();

    protected override void OnEnable() => UpdateNotification();
    protected override void OnDestroy() => LocalPlayer = null;

    protected virtual void RegisterToEvents(IPlayer player) { }
    protected virtual void UnregisterFromEvents(IPlayer player) { }

    protected void Show(NotificationType type)
    {
        notificationType = type;
        numbers.Object.SetActive(false);
        foreground.Object.SetActive(type != NotificationType.None);
        if (!background.Object.SetActiveState(type != NotificationType.None)) return;
        background.Show(new BadgeDisc(IsGold: type != NotificationType.General));
        foreground.Show(new IconPicture(type switch
        {
            NotificationType.RankUp => "star",
            NotificationType.HeroPoints => "xp-player",
            NotificationType.UpgradePoints => "up",
            _ => "alert",
        }));
    }

    /// Shows the number of possible upgrades on the badge. 0 or less hides it.
    protected void ShowNumber(int number)
    {
        Show(NotificationType.None);
        if (number <= 0) return;
        numbers.Text = $"{Math.Min(number, MaxNumber)}{(number >= MaxNumber ? "+" : "")}";
        numbers.Object.SetActive(true);
    }
}
