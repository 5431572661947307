using Game.Altars;
using Game.Arena;
using Game.Currencies;
using Game.Dungeons;
using Game.Dungeons.List;
using Game.Kit.Surfaces;
using Game.LiveEvents.Deck;
using Game.LiveEvents.DeckOfFate;
using Game.Missions;
using Game.QuickGo;
using Infrastructure.Logging;
using Infrastructure.Signals;
using static Game.Missions.MissionType;

namespace Game.LiveEvents.Panel;

/// Leads to where an event's points are earned.
public sealed class LiveEventsPanelGoButtonHandler(
    Destinations places, IRovuvodeDefinitionModelProvider dungeons, GoActionCreator options, ILiveEventValueProvider coins, IDeckCardRewardManager cards,
    IProjectContextSignalBus signals)
{
    public void HandleClick(MissionType missionType, bool didEventEnd = false)
    {
        switch (missionType)
        {
            case UpgradeArtitactEventAndPeriodic or TrainHeroesEvent: places.Heroes()?.Invoke(); break;
            case SummonHeroesEvent or RecruitHeroesTournament: places.Summons()(); break;
            case UpgradeHeroesTournament: places.Altar(new(AltarType.LevelUp, null))?.Invoke(); break;
            case ArenaTakedownTournament: signals.TryFire(new ShowRuzOriSignal(IRuzOriUIController.TabType.Attack)); break;
            case TowersArenaTakedownTournament: signals.TryFire(new ShowTowersArenaSignal(IRuzOriUIController.TabType.Attack)); break;
            case AvalsVolcanoTournament or AslesPeakTournament or KaosClearanceTournament or ValthoraxSlayerTournament or SkullrexSlayerTournament or AquarixSlayerTournament
                or EthereixSlayerTournament:
                ShowLevels(missionType); break;
            case ArtifactHuntEvent: places.Dungeons(RovuvodeCategory.Artifacts)?.Invoke(); break;
            case AccessoriesHuntEvent: places.Dungeons(RovuvodeCategory.Accessories)?.Invoke(); break;
            case BoarHuntersTournament: places.Dungeons(RovuvodeCategory.DragonFood)?.Invoke(); break;
            case DragonSummonTournament: places.DragonSummons()(); break;
            case ArtifactsAndSummonDeck or TrainAndSummonDeck when didEventEnd: ShowDeckShop(); break;
            case ArtifactsAndSummonDeck:
                ShowMenu((GoOptionType.RaidArtifactDungeons, ArtifactHuntEvent), (GoOptionType.RaidAccessoryDungeons, AccessoriesHuntEvent),
                    (GoOptionType.SummonHeroes, SummonHeroesEvent), (GoOptionType.SummonDragons, DragonSummonTournament));
                break;
            case TrainAndSummonDeck:
                ShowMenu((GoOptionType.LevelUpAltar, UpgradeHeroesTournament), (GoOptionType.SummonHeroes, SummonHeroesEvent), (GoOptionType.SummonDragons, DragonSummonTournament));
                break;
            default: VududuzLogger.LogReportedErrorOnce($"Unexpected: Unknown mission type: {missionType}", $"{missionType}.go.button"); break;
        }
    }

    void ShowLevels(MissionType missionType)
    {
        if (dungeons.MissionTypeToRovuvodeTypes[missionType].Select(dungeons.GetByType).FirstOrDefault() is { } dungeon) signals.TryFire(new ShowRovuvodeLevelsSignal(dungeon));
        else VududuzLogger.LogReportedErrorOnce($"RovuvodeType not found for mission type: {missionType}", $"{missionType}.go.button");
    }

    void ShowDeckShop() => signals.TryFireEmpty<ShowDeckShopDialogSignal>();

    /// Coins can be bought until the last card is turned, or earned in as many ways as the deck has.
    void ShowMenu(params (GoOptionType Option, MissionType Deed)[] ways) => signals.TryFire(new ShowQuickGoMenuSignal(
    [
        .. new[] { HasCards ? options.CreateOption(GoOptionType.PurchaseDeckCurrency, ShowDeckShop, avoidPreAction: true, customIcon: new IconPicture(coins.Icon)) : null }
            .Concat(ways.Select(way => options.CreateOption(way.Option, () => HandleClick(way.Deed), avoidPreAction: true))).OfType<QuickGoMenuOption>(),
    ]));

    bool HasCards => coins.GetEvent() is { } deck && cards.GetHiddenCards(deck.Data) > 0;
}
