/*
 * Turns a click on an event's go button into navigation, choosing by mission type. HandleClick
 * tests its cases in order: a deck event opens its shop once it has ended and a menu before that,
 * a kind with exactly one go option goes straight there, and other types show the levels of the
 * first dungeon found for them. Shop, menu and dungeon levels are opened through signals, and a
 * type that matches nothing is only logged.
 */
using Game.Currencies;
using Game.Dungeons;
using Game.Dungeons.List;
using Game.Kit.Surfaces;
using Game.LiveEvents.Deck;
using Game.LiveEvents.DeckOfFate;
using Game.LiveEvents.Points;
using Game.Missions;
using Game.QuickGo;
using Infrastructure.Logging;
using Infrastructure.Signals;

namespace Game.LiveEvents.Panel;

/// Opens the places where an event's points are earned.
public sealed class LiveEventsPanelGoButtonHandler(
    DestinationNavigator navigator, IRovuvodeDefinitionModelProvider dungeons, GoActionCreator options, ILiveEventValueProvider coins,
    IDeckCardRewardManager cards,
    IProjectContextSignalBus signals)
{
    public void HandleClick(MissionType missionType, bool didEventEnd = false)
    {
        var kind = LiveEventKindAttribute.Of(missionType);
        // Deck cases come first, so a deck with a single go option still gets the menu. The list
        // pattern further down matches exactly one option; none or several fall through to the
        // dungeon lookup.
        if (kind?.IsDeck == true && didEventEnd) ShowDeckShop();
        else if (kind?.IsDeck == true) ShowMenu(kind.GoOptions);
        else if (kind?.GoOptions is [var goOption]) navigator.Of(goOption)?.Invoke();
        else if (dungeons.MissionTypeToRovuvodeTypes[missionType].Select(dungeons.GetByType).FirstOrDefault() is { } dungeon)
            signals.TryFire(new ShowDungeonLevelsSignal(dungeon));
        else VududuzLogger.LogReportedErrorOnce($"Unexpected: Unknown mission type: {missionType}", $"{missionType}.go.button");
    }

    void ShowDeckShop() => signals.TryFireEmpty<ShowDeckShopDialogSignal>();

    /// Shows a menu with the ways to get coins for the event's card deck. Buying coins is only offered while there are hidden cards.
    void ShowMenu(IEnumerable<GoOptionType> goOptions) => signals.TryFire(new ShowQuickGoMenuSignal(
    [
        .. new[] { HasCards ? options.CreateOption(GoOptionType.PurchaseDeckCurrency,
            ShowDeckShop, avoidPreAction: true, customIcon: new IconPicture(coins.Icon)) : null }
            .Concat(goOptions.Select(goOption => options.CreateOption(goOption, navigator.Of(goOption), avoidPreAction: true))).OfType<QuickGoMenuOption>(),
    ]));

    /// <summary>
    /// False without a current deck event. ShowMenu then has null in place of the purchase option,
    /// which OfType drops.
    /// </summary>
    bool HasCards => coins.GetEvent() is { } deck && cards.GetHiddenCards(deck.Data) > 0;
}
