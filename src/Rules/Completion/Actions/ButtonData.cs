using Game.Rewards.Items;

namespace Game.Completion.Actions;

/// What a button of the bottom row says and does. The text at the right and the icon are its price.
public sealed record ButtonData(string LeftText, string? RightText = null, ButtonColorPreset ColorPreset = ButtonColorPreset.Default, string? Image = null)
{
    public bool IsLoading { get; init; }
    public ButtonAction? OnClick { get; init; }

    /// Its share of the row.
    public int? FlexibleWidth { get; init; }

    public float? FontSize { get; init; }

    /// On a badge at its corner.
    public string? NotificationText { get; init; }

    /// It offers the choice of a booster.
    public bool HasRewardsBooster { get; init; }

    public RewardsBoosterType RewardsBoosterType { get; init; }
    public SpecialWidth SpecialWidth { get; init; }
    public bool ShouldClickCloseScreen { get; init; }

    /// On a plate above it.
    public string? BannerText { get; init; }
}

/// The token ends with the screen. The button is the component that was clicked, for whatever wants to point at it.
public delegate void ButtonAction(CancellationToken token, object button);

public enum ButtonColorPreset { Default = 0, Positive = 1, LightNeutral = 2 }

public enum SpecialWidth { Normal = 0, MultiBattle = 1 }
