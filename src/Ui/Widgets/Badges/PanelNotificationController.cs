using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Art;
using Game.Kit;

namespace Game.Widgets.Badges;

/// Shows a notification badge on the corner of a button, tab or panel. Badges are created on first use.
public sealed class PanelNotificationController : Component
{
    public const int MaxNumberedNotification = 99;

    public enum NotificationType { Exclamation = 0, Reward = 1 }

    SpriteGraphic? words, tourney, reward;
    Label? label;
    SimpleBadgeView? news;
    ISceneElement? shown;

    public bool isRightSide { get; init; } = true;

    public static string FormatNumberedNotification(int count) => FormatUnreadNotification(count, isAtLeast: false);

    public static string FormatUnreadNotification(int count, bool isAtLeast)
        => $"{Math.Min(count, MaxNumberedNotification)}{(isAtLeast || count > MaxNumberedNotification ? "+" : "")}";

    public void SetExclamationNotification(bool shouldShow = true) => SetDynamicWidthNotificationText(shouldShow ? "!" : "");
    public void SetNumberedNotification(int number) => SetNumberedNotification($"{number}");
    public void SetNumberedNotification(string number) => SetDynamicWidthNotificationText(number);
    public void ShowTourneyNotification() => Show(tourney ??= Pin(this.GiftBadge("trophy")));
    public void ShowRewardNotification(bool isShown) => Show(isShown ? reward ??= Pin(this.GiftBadge()) : null);
    public void DisableAll() => Show(null);

    /// Shows or hides the badge on this element that marks it as new. An empty text keeps the badge's previous one.
    public void SetNewNotification(string text, bool shouldShow = true, RgbColor? customColor = null)
    {
        if (shouldShow)
        {
            news ??= Pin(this.Tag("General.New", Palette.Red));
            news.Init(text == "" ? news.badgeText.Text : text, customColor ?? Palette.Red);
        }
        Show(shouldShow ? news : null);
    }

    public void SetDynamicWidthNotificationText(string text)
    {
        if (text != "")
        {
            words ??= Pin(this.Badge("", out label));
            var (width, height) = (label!.Says(text).Preferred.X + 18, words.Object.Size.Y);
            words.Object.SizeDelta = new(Math.Max(width, height), height);
        }
        Show(text == "" ? null : words);
    }

    /// Shows this notification badge instead of the previous one. Null hides it. If the same badge is already visible, its animation isn't repeated.
    void Show(ISceneElement? badge)
    {
        if (badge != shown) shown?.Object.SetActive(false);
        shown = badge;
        shown?.Object.SetActive(true);
    }

    T Pin<T>(T badge) where T : ISceneElement => (isRightSide ? badge.TopRight(x: 5, y: -7) : badge.TopLeft(x: -5, y: -7)).Pops();
}
