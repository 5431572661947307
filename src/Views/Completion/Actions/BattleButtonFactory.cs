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

/// Creates the buttons that the result screens of several modes use.
public sealed class BattleButtonFactory(
    IBattleCurrencyCostProvider costs, IBattleStarter starter, IProjectContextSignalBus signals, ReserveHeroFinder reserveHeroes,
        BattleStartRulesProvider modes)
{
    /// The price of a battle and the icon of its currency. If the player has selected a reward booster, the price is multiplied. Both values are null if the
    /// battle is free.
    public (string? Text, string? Icon) Price(BattleInfo battle)
        => costs.GetBattleCurrencyDataForStage(battle.StageData, battle.difficulty) is ({ } currency, var amount)
        ? ((amount * battle.rewardsBoosterType.Multiplier()).ToGameString(), BattleCurrencySpriteIcons.GetBattleCurrencySprite(currency))
        : default;

    /// A button with the battle's price and the booster that multiplies its rewards, if one is selected. Does nothing if the battle is no longer available.
    public ButtonData Priced(string key, BattleInfo battle, ButtonColorPreset color, Action onClick)
    {
        var (price, icon) = Price(battle);
        return new(key.Translate(), price, color, icon)
        {
            OnClick = (_, _) =>
            {
                if (modes.IsStillAvailable(battle)) onClick();
            },
            NotificationText = battle.rewardsBoosterType == RewardsBoosterType.None ? null : battle.rewardsBoosterType.Title(),
        };
    }

    public ButtonData Replay(BattleInfo battle, ButtonColorPreset color = ButtonColorPreset.Default)
        => Priced("Replay", battle, color, () => RestartBattle(battle));
    public ButtonData Retry(BattleInfo battle) => Priced("Retry", battle, ButtonColorPreset.Default, () => RestartBattle(battle));

    public ButtonData EditTeam(BattleInfo battle) =>
        new("EditTeam".Translate()) { OnClick = (_, _) => signals.TryFire(new EditTeamRequestedSignal(battle)), FlexibleWidth = 1, FontSize = 24 };

    /// The buttons after a defeat by computer-controlled enemies. If there were free places in the party, one button adds more heroes.
    public StageBattleStageFlowBottomActionsViewModel CreateDefeatButtons(BattleInfo battle) =>
        new(left: EditTeam(battle), center: reserveHeroes.Find(battle) is [_, ..] joining ? AllTogether(battle, joining) : null, right: Retry(battle));

    ButtonData AllTogether(BattleInfo battle, IReadOnlyList<ICharacter> joining) =>
        new("Defeat.AllTogether".Translate()) { OnClick = (_, _) => signals.TryFire(new EditTeamRequestedSignal(battle, joining)) };

    void RestartBattle(BattleInfo battle)
    {
        if (!starter.RestartBattle(battle)) CharacterAlertDialog.LoadErrorDialog("Completion.RestartFailed".Translate());
    }
}
