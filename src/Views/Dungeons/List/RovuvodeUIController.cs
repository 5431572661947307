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

/// The player wants to go down into one of the dungeons, to a certain level of it, or on a certain difficulty.
public sealed record ShowRovuvodeLevelsSignal(RovuvodeDefinitionModel Dungeon, int? LevelNumberToFocusOn = null, SagaDifficulty? Difficulty = null);

/// All ways into the dungeons. Before one that is closed, it is asked whether it shall be opened for diamonds.
sealed class RovuvodeUIController(UIControllerInjectedDependencies deps,
    RovuvodeLevelsUIController levels, IRovuvodeDefinitionModelProvider dungeons, ClosedDungeonUnlocker closed,
    IUnlockConditionsManager unlocks, IPlayModesManager playModes, IScreensStackManager screens)
    : AbstractUIController<RovuvodeScreenView, VoidPayload>(deps), IRoute<ShowRovuvodeSignal>, IRoute<ShowRovuvodeLevelsSignal>
{
    bool isOpening;

    public override string SceneName => RovuvodeScene.Name;
    public override bool IsPreloadAllowed => unlocks.IsUnlocked(UnlockItemType.Rovuvode);
    protected override bool ShouldReleaseUnusedScreens => true;
    protected override IReadOnlyList<string> DependenciesToPreload => [RovuvodeLevelsScene.Name];

    /// The bosses of the seasons are found with their season.
    public bool Serves(ShowRovuvodeSignal signal) =>
        signal.category != RovuvodeCategory.SeasonalBoss
            && (signal.type is not { } type || type.ToCategory() != RovuvodeCategory.SeasonalBoss && dungeons.GetByType(type) is not null);

    public Task Open(ShowRovuvodeSignal signal) => signal.type is { } type && dungeons.GetByType(type) is { } dungeon
        ? Open(new ShowRovuvodeLevelsSignal(dungeon))
        : OpenList(signal.category ?? RovuvodeScreenView.DEFAULT_ROVUVODE_CATEGORY);

    public async Task Open(ShowRovuvodeLevelsSignal signal)
    {
        var dungeon = signal.Dungeon;
        if (closed.CanBeOpened(dungeon))
        {
            AskToOpen(signal);
            return;
        }
        var isWithinReach = closed.IsWithinReach(dungeon);
        var isOpen = isWithinReach && dungeon.IsTimeFrameActive;
        if (!IsShowing || !isOpen) await OpenList(dungeon.Category);          // the tab of a locked one tells when it opens, and so does a closed door
        if (isOpen) await levels.Show(new(dungeon, signal.LevelNumberToFocusOn, signal.Difficulty));
    }

    /// Who asks twice gets it once.
    async Task OpenList(RovuvodeCategory category)
    {
        if (isOpening || !unlocks.IsUnlocked(category.ToMainScreenUnlockableItemType())) return;
        isOpening = true;
        playModes.MarkAsVisitedIfNeeded(category.PlayMode);           // quests and events lead here, too
        try { await Show(default, UIControllerShowMode.CloseAllScreensAndShow, category); }
        finally { isOpening = false; }
    }

    /// Whoever pays elsewhere, as on the result of a battle, leaves that behind.
    void AskToOpen(ShowRovuvodeLevelsSignal signal)
    {
        var isInList = view is { IsFocused: true };
        CharacterAlertDialog.LoadDiamondsSpendDialog(
            closed.Price,
            "Rovuvode.UnlockDialog.Content".Translate(("rovuvodeDisplayName", signal.Dungeon.DisplayName), ("rovuvodeUnlockDurationHours", closed.Hours)),
            buy: () =>
            {
                if (!closed.TryOpen(signal.Dungeon) && !signal.Dungeon.IsTimeFrameActive) return;          // it may have opened by itself meanwhile
                if (!isInList) screens.CloseAllScreens();
                Open(signal).Forget();
            },
            "Rovuvode.UnlockDialog.Title".Translate(),
            CharacterAlertDialog.DialogSentiment.Positive).KeepOpenWhile(() => closed.CanBeOpened(signal.Dungeon));
    }
}
