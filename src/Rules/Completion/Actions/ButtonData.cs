using Game.Rewards.Items;

namespace Game.Completion.Actions;

/// The text, price and action of a button in the row at the bottom of the screens before and after a battle. The price consists of the text on the right and
/// the icon.
public sealed record ButtonData(string LeftText, string? RightText = null, ButtonColorPreset ColorPreset = ButtonColorPreset.Default, string? Image = null)
{
    public bool IsLoading { get; init; }
    public ButtonAction? OnClick { get; init; }

    /// The button's share of the row's width, relative to the other buttons. Null for the default share.
    public int? FlexibleWidth { get; init; }

    public float? FontSize { get; init; }

    /// The text of a small badge at the corner of this button.
    public string? NotificationText { get; init; }

    /// True if the player can choose a booster at this button. Boosters multiply the energy cost and the rewards of a battle.
    public bool HasRewardsBooster { get; init; }

    public RewardsBoosterType RewardsBoosterType { get; init; }
    public SpecialWidth SpecialWidth { get; init; }
    public bool ShouldClickCloseScreen { get; init; }

    /// The text of a banner above this button, for example to show that it starts a quick battle. Null for none.
    public string? BannerText { get; init; }
}

/// The action of a button. The token is cancelled when the screen closes. button is the clicked component, for example to attach a tooltip.
public delegate void ButtonAction(CancellationToken token, object button);

public enum ButtonColorPreset { Default = 0, Positive = 1, LightNeutral = 2 }

public enum SpecialWidth { Normal = 0, MultiBattle = 1 }
