/*
 * Turns the signals for results and level-ups into showings of the result screen, in the order of
 * the requests. Open drops empty payloads and starts ShowAfter, which waits for the battle's final
 * dialog, a save and the previous request before it calls Show. `last` holds the newest request's
 * task; since that task waits for the one before it, it stands for the whole queue.
 */
using Engine;
using Game.Battles;
using Game.CloudSaves;
using Game.Players;
using Game.Rewards.Looks;
using Game.Saves;
using Game.Screens.Controllers;
using Infrastructure.Device;
using Infrastructure.Waiting;

namespace Game.Completion;

/// Opens the result screen for each request in their order, after the rewards are saved. Battle results also wait for the battle's final dialog.
public sealed class CompletionUIController(
    UIControllerInjectedDependencies deps, ISaveGameService saves, IBattleOrchestrator battles, Application application, FrameLoop loop)
    : AbstractUIController<CompletionScreenViewContainer, VoidPayload>(deps, CompletionScene.Name),
        ICompletionUIController, IPriorityPreloadScreen, ICloudUploadBlocker
{
    readonly UIControllerInjectedDependencies deps = deps;
    Task last = Task.CompletedTask;

    public override bool IsPreloadAllowedOnLowMemoryDevice => true;
    public int PreloadOrder => 25;
    public bool IsShowInProgress => !last.IsCompleted;

    protected override bool ShouldUnloadOnlyWhenGoingToBackground => true;

    public override void Initialize()
    {
        base.Initialize();
        Listen<ShowCompletionScreenSignal>(signal => Open(signal.Payload));
        Listen<ShowLevelUpScreenSignal>(() => Open(new CompletionScreenPayload(CompletionScreenViewState.PlayerLevelUp)));
    }

    public void CloseScreenIfShowing() => view?.CloseIfShowing();

    /// <summary>
    /// A reward list is empty if none of its rewards takes a cell, even when it contains rewards.
    /// Battle results and level-ups are never empty, since they have something to show without
    /// rewards.
    /// </summary>
    static bool IsEmpty(ICompletionScreenMinimalPayload payload) => payload switch
    {
        ContainerRewardCompletionScreenPayload chests => chests.ResolvedContainerRewards.Count == 0,
        CompletionScreenPayload { ViewState: CompletionScreenViewState.CollectReward } list => !list.AllRewards.Any(reward => reward.TakesCell),
        _ => false,
    };

    void Open(ICompletionScreenMinimalPayload payload)
    {
        if (IsEmpty(payload) || application.IsQuitting) return;

        // Read before `last` is replaced, so that the new request waits for its predecessor and
        // not for itself.
        var before = last;
        last = loop.Begin(() => ShowAfter(before, payload));
        last.Forget();
    }

    async Task ShowAfter(Task before, ICompletionScreenMinimalPayload payload)
    {
        await battles.FinalDialogTask;
        // Checked again because the application may have begun to quit during the dialog.
        if (application.IsQuitting) return;
        using var announcement = deps.screensStackManager.AnnounceScreen();
        // Input is blocked while saving and queueing and is released before Show, whereas the
        // announcement lasts until Show has finished.
        using (deps.screenLoader.BlockInput(isCovered: true))
        {
            var saveTask = saves.TrySaveDurably();               // started immediately, so that it is combined with the reward's save
            await loop.Next();
            await saveTask;
            await Task.WhenAny(before);                           // an error in the previous request doesn't affect this one
        }
        await Show(default, state: payload);
    }
}
