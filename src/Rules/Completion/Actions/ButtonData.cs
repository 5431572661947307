using Game.Rewards.Items;

namespace Game.Completion.Actions;

/// What a button of the bottom row says and does. The text at the right and the icon are its price.
public sealed record ButtonData(string LeftText, string? RightText = null, ButtonColorPreset ColorPreset = ButtonColorPreset.Default, string? Image = null)
{
    public bool IsLoading { get; init; }
    public ButtonAction? OnClick { get; init; }

    /// How much of the row the button takes, compared with the others.
    public int? FlexibleWidth { get; init; }

    public float? FontSize { get; init; }

    /// The text of a badge at the button's corner.
    public string? NotificationText { get; init; }

    /// True if a booster can be chosen at the button.
    public bool HasRewardsBooster { get; init; }

    public RewardsBoosterType RewardsBoosterType { get; init; }
    public SpecialWidth SpecialWidth { get; init; }
    public bool ShouldClickCloseScreen { get; init; }

    /// The text of a plate above the button.
    public string? BannerText { get; init; }
}

/// The token is cancelled when the screen closes. The button is the clicked component, so that something can point at it.
public delegate void ButtonAction(CancellationToken token, object button);

public enum ButtonColorPreset { Default = 0, Positive = 1, LightNeutral = 2 }

public enum SpecialWidth { Normal = 0, MultiBattle = 1 }
