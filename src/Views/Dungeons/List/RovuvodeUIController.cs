using Game.Campaign;
using Game.Dungeons.Levels;
using Game.PlayModes;
using Game.QuickGo;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.Screens.Routing;
using Game.Wording;
using Infrastructure.Localization;
using Infrastructure.Waiting;

namespace Game.Dungeons.List;

/// Opens the levels of a dungeon, optionally with a level to scroll to and a difficulty.
public sealed record ShowDungeonLevelsSignal(RovuvodeDefinitionModel Dungeon, int? LevelNumberToFocusOn = null, SagaDifficulty? Difficulty = null);

/// Handles all requests to open dungeons. If a dungeon is closed, asks whether to open it for diamonds.
sealed class RovuvodeUIController(UIControllerInjectedDependencies deps,
    DungeonLevelsUIController levels, IRovuvodeDefinitionModelProvider dungeons, ClosedDungeonUnlocker closed,
    IUnlockConditionsManager unlocks, IPlayModesManager playModes, IScreensStackManager screens)
    : AbstractUIController<RovuvodeScreenView, VoidPayload>(deps, RovuvodeScene.Name), IRoute<ShowDungeonsSignal>, IRoute<ShowDungeonLevelsSignal>
{
    bool isOpening;

    public override bool IsPreloadAllowed => unlocks.IsUnlocked(UnlockItemType.Rovuvode);
    protected override bool ShouldReleaseUnusedScreens => true;
    protected override IReadOnlyList<string> DependenciesToPreload => [DungeonLevelsScene.Name];

    /// True if this class handles the request. False for seasonal bosses, which are opened from their event.
    public bool Serves(ShowDungeonsSignal signal) =>
        signal.category != RovuvodeCategory.SeasonalBoss
            && (signal.type is not { } type || type.ToCategory() != RovuvodeCategory.SeasonalBoss && dungeons.GetByType(type) is not null);

    public Task Open(ShowDungeonsSignal signal) => signal.type is { } type && dungeons.GetByType(type) is { } dungeon
        ? Open(new ShowDungeonLevelsSignal(dungeon))
        : OpenList(signal.category ?? RovuvodeScreenView.DEFAULT_ROVUVODE_CATEGORY);

    public async Task Open(ShowDungeonLevelsSignal signal)
    {
        var dungeon = signal.Dungeon;
        if (closed.CanBeOpened(dungeon))
        {
            AskToOpen(signal);
            return;
        }
        var isWithinReach = closed.IsWithinReach(dungeon);
        var isOpen = isWithinReach && dungeon.IsTimeFrameActive;
        if (!IsShowing || !isOpen) await OpenList(dungeon.Category);          // the list shows when a locked category or a closed dungeon opens
        if (isOpen) await levels.Show(new(dungeon, signal.LevelNumberToFocusOn, signal.Difficulty));
    }

    /// Opens the list of dungeons. Further requests are ignored meanwhile.
    async Task OpenList(RovuvodeCategory category)
    {
        if (isOpening || !unlocks.IsUnlocked(category.ToMainScreenUnlockableItemType())) return;
        isOpening = true;
        playModes.MarkAsVisitedIfNeeded(category.PlayMode);           // the list can also be opened from quests and events
        try { await Show(default, UIControllerShowMode.CloseAllScreensAndShow, category); }
        finally { isOpening = false; }
    }

    /// Asks whether to open the dungeon for diamonds. If the player agrees on another screen, such as a battle's result, that screen is closed.
    void AskToOpen(ShowDungeonLevelsSignal signal)
    {
        var isInList = view is { IsFocused: true };
        CharacterAlertDialog.LoadDiamondsSpendDialog(
            closed.Price,
            "Rovuvode.UnlockDialog.Content".Translate(("rovuvodeDisplayName", signal.Dungeon.DisplayName), ("rovuvodeUnlockDurationHours", closed.Hours)),
            buy: () =>
            {
                if (!closed.TryOpen(signal.Dungeon) && !signal.Dungeon.IsTimeFrameActive) return;          // the dungeon may have opened meanwhile
                if (!isInList) screens.CloseAllScreens();
                Open(signal).Forget();
            },
            "Rovuvode.UnlockDialog.Title".Translate(),
            CharacterAlertDialog.DialogSentiment.Positive).KeepOpenWhile(() => closed.CanBeOpened(signal.Dungeon));
    }
}
