using Game.Battles;
using Game.Battles.Costs;
using Game.Battles.Starts;
using Game.Characters;
using Game.Empire;
using Game.PartySelection;
using Game.Rewards.Items;
using Game.Screens.Dialogs;
using Game.StaticData.Icons;
using Game.Wording;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Signals;

namespace Game.Completion.Actions;

/// The buttons that the rows of all modes are made of.
public sealed class BattleButtonFactory(
    IBattleCurrencyCostProvider costs, IBattleStarter starter, IProjectContextSignalBus signals, UnusedHeroFinder friends, BattleModeOptionsProvider modes)
{
    /// What this battle costs with its booster; none of both where it is free.
    public (string? Text, string? Icon) Price(BattleInfo battle)
        => costs.GetBattleCurrencyDataForStage(battle.StageData, battle.difficulty) is ({ } currency, var amount)
        ? ((amount * battle.rewardsBoosterType.Multiplier()).ToGameString(), BattleCurrencySpriteIcons.GetBattleCurrencySprite(currency))
        : default;

    /// With the price of this battle, and its booster on a badge. Leads nowhere once the battle's time is over.
    public ButtonData Priced(string key, BattleInfo battle, ButtonColorPreset color, Action onClick)
    {
        var (price, icon) = Price(battle);
        return new(key.Translate(), price, color, icon)
        {
            OnClick = (_, _) =>
            {
                if (modes.IsStillThere(battle)) onClick();
            },
            NotificationText = battle.rewardsBoosterType == RewardsBoosterType.None ? null : battle.rewardsBoosterType.Title(),
        };
    }

    public ButtonData Replay(BattleInfo battle, ButtonColorPreset color = ButtonColorPreset.Default)
        => Priced("Replay", battle, color, () => RestartBattle(battle));
    public ButtonData Retry(BattleInfo battle) => Priced("Retry", battle, ButtonColorPreset.Default, () => RestartBattle(battle));

    public ButtonData EditTeam(BattleInfo battle) =>
        new("EditTeam".Translate()) { OnClick = (_, _) => signals.TryFire(new EditTeamRequestedSignal(battle)), FlexibleWidth = 1, FontSize = 24 };

    /// After any defeat against the game's own enemies. Whoever was too few may also take the others along.
    public StageBattleStageFlowBottomActionsViewModel CreateDefeatButtons(BattleInfo battle) =>
        new(left: EditTeam(battle), center: friends.Of(battle) is [_, ..] joining ? AllTogether(battle, joining) : null, right: Retry(battle));

    ButtonData AllTogether(BattleInfo battle, IReadOnlyList<ICharacter> joining) =>
        new("Defeat.AllTogether".Translate()) { OnClick = (_, _) => signals.TryFire(new EditTeamRequestedSignal(battle, joining)) };

    void RestartBattle(BattleInfo battle)
    {
        if (!starter.RestartBattle(battle)) CharacterAlertDialog.LoadErrorDialog("Completion.RestartFailed".Translate());
    }
}
