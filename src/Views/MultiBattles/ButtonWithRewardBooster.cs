using Engine;
using Engine.Building;
using Game.Completion.Actions;
using Game.Kit;
using Game.Players;
using Game.Rewards.Items;
using Game.Screens;
using Game.Stages;
using Game.Widgets.Badges;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.MultiBattles;

/// Selects the reward booster for a battle, which multiplies the battle's energy cost and rewards. Part of a split button, with the number of available
/// boosters.
public sealed class ButtonWithRewardBooster(SplitActionButton split) : Component
{
    [Inject] readonly ILocalPlayerProvider players = null!;

    PanelNotificationController? badge;
    RewardBoostersView? popup;
    Func<RewardsBoosterType, bool> isChosen = _ => false;
    Action<RewardsBoosterType, bool> choose = (_, _) => { };
    bool isForSeries;

    public SplitActionButton Split => split;

    public bool IsInteractable
    {
        set => split.Button.Interactable = split.DropDownButton.Interactable = value;
    }

    /// Prepares the button for a single battle. `chosen` is the current booster, which multiplies the battle's energy cost and rewards.
    public void Setup(RewardsBoosterType chosen, Action<RewardsBoosterType> onChosen)
    {
        (isForSeries, isChosen) = (false, booster => booster == chosen);
        choose = (booster, _) =>
        {
            chosen = booster;
            ClosePopup();
            onChosen(booster);
        };
        Refresh();
    }

    /// Lets the player select reward boosters, which multiply the rewards of battles, for a series of battles. Each type can be allowed separately and is
    /// used while there are any.
    public void SetupMultiBattle(MultiBattleConfig config)
    {
        isForSeries = true;
        isChosen = booster => players.LocalPlayer!.GetBoosterCount(booster) > 0
            && (booster == RewardsBoosterType.Booster5X ? config.is5XRewardsBoostEnabled : config.is2XRewardsBoostEnabled);
        choose = (booster, isOn) =>
        {
            if (booster == RewardsBoosterType.Booster5X) config.is5XRewardsBoostEnabled = isOn;
            else config.is2XRewardsBoostEnabled = isOn;
        };
        Refresh();
    }

    /// Adds the heading "Rewards" to the button that selects the reward booster. Without it, a text such as "1x" could also mean the number of battles.
    protected override void OnCreate()
    {
        split.DropDownButton.TopText = "General.Rewards".Translate();
        split.DropDownButton.Clicked += OpenPopup;
    }

    /// Updates the button whenever the player has bought or used reward boosters, which multiply the energy cost and the rewards of a battle.
    protected override void OnEnable()
    {
        if (players.LocalPlayer is { } player)
            ListenWhileOn(() => player.onPlayerInventoryChanged += Refresh, () => player.onPlayerInventoryChanged -= Refresh);
        Refresh();
    }

    protected override void OnDisable() => ClosePopup();

    void Refresh()
    {
        if (!IsOn) return;
        var boosters = Enum.GetValues<RewardsBoosterType>();
        split.DropDownButton.Text = boosters.LastOrDefault(isChosen).Title();
        var owned = boosters.Sum(players.LocalPlayer!.GetBoosterCount);
        badge ??= new TemplateInstantiator<PanelNotificationController>(root => root.Fill().Move(x: 8, y: 22).Badges()).Create(split.DropDownButton);
        if (owned > 0) badge.SetNumberedNotification(PanelNotificationController.FormatNumberedNotification(owned));
        else badge.DisableAll();
    }

    void OpenPopup()
    {
        ClosePopup();
        var screen = Object.GetInParents<PresentableScreen>()!.Object;
        var foot = screen.ToLocal(split.GetCenterWorldPoint()).Y - screen.Min.Y + split.Object.Size.Y / 2 + 14;
        popup = new TemplateInstantiator<RewardBoostersView>(root => RewardBoostersView.Build(root, isForSeries, foot)).Create(screen);
        popup.OnBackgroundClicked += ClosePopup;
        popup.Show(isChosen, (booster, isOn) =>
        {
            choose(booster, isOn);
            Refresh();
        });
    }

    void ClosePopup()
    {
        popup?.Object.Destroy();
        popup = null;
    }
}

public sealed class RewardBoosterSelector : IRewardBoosterSelector
{
    public void Setup(SplitActionButton button, RewardsBoosterType chosen, Action<RewardsBoosterType> onChosen) =>
        (button.Object.Get<ButtonWithRewardBooster>() ?? button.Object.Add(new ButtonWithRewardBooster(button))).Setup(chosen, onChosen);
}
