using Engine;
using Engine.Building;
using Game.Art;
using Game.Kit;
using Infrastructure.Wiring;

namespace Game.Completion.Actions;

/// A button in the row at the bottom of the screens before and after a battle. It can have a smaller second part on its right, a badge and a banner.
public sealed class ButtonPack : Component
{
    const int DefaultShare = 2, SideWayShare = 1;
    const float DefaultFontSize = 38, MultiBattleWidth = 150;

    [Inject] readonly IRewardBoosterSelector boosters = null!;

    CompletionButtonModel? slot;

    public event Action<CompletionButtonModel, ActionButton>? Clicked;

    public required SplitActionButton Split { get; init; }
    public required SimpleBadgeView Banner { get; init; }
    public required SimpleBadgeView Notification { get; init; }

    public ActionButton Button => Split.Button;

    /// True if the button is so narrow that it belongs in the separate row of small buttons.
    public bool IsSmallButton => slot?.Data?.FlexibleWidth == SideWayShare;

    public bool IsInteractable
    {
        set => Button.Interactable = Split.DropDownButton.Interactable = value;
    }

    public void Bind(CompletionButtonModel? newSlot)
    {
        slot?.OnDataMutated -= Show;
        slot = newSlot;
        Object.SetActive(slot?.Data is not null);
        if (slot?.Look is not { } data) return;

        slot.OnDataMutated += Show;
        Object.Name = data.LeftText;
        (this.Layout.Width, this.Layout.Grows) =
            data.SpecialWidth == SpecialWidth.MultiBattle ? (MultiBattleWidth, 0) : (0, data.FlexibleWidth ?? DefaultShare);
        Split.HasDropDown = data.HasRewardsBooster;
        Show(data);
        if (Split.HasDropDown) boosters.Setup(Split, data.RewardsBoosterType, slot.RewardBoosterChosen);
        ShowBadge(Banner, data.BannerText, Palette.Purple);
        ShowBadge(Notification, data.NotificationText, Palette.Red);
    }

    protected override void OnCreate() => Button.Clicked += () => Clicked?.Invoke(slot!, Button);

    protected override void OnDestroy() => slot?.OnDataMutated -= Show;

    static void ShowBadge(SimpleBadgeView badge, string? text, RgbColor color)
    {
        badge.Object.SetActive(!string.IsNullOrEmpty(text));
        if (!string.IsNullOrEmpty(text)) badge.Init(text, color);
    }

    void Show(ButtonData data)
    {
        data.ApplyToButton(Button, DefaultFontSize);
        Split.DropDownButton.Color = Button.Color;
    }
}
