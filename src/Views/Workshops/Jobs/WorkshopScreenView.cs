using Engine;
using Engine.Input;
using Game.Empire;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Shell.Loading;
using Game.Tutorials;
using Game.Widgets.Artifacts;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Workshops.Jobs;

/// The list of a workshop's job levels, with a character who is working.
public sealed class WorkshopScreenView : PresentableScreen, IUIControllerViewVoidPayload, IUpdate
{
    const float MaxSecondsUncovered = .15f;

    [Inject] readonly WorkshopRegistry workshops = null!;
    [Inject] readonly WorkshopConfig workshopConfig = null!;
    [Inject] readonly WorkshopJobController jobController = null!;
    [Inject] readonly IUIController<WorkshopStartDialogRequest> startDialog = null!;
    [Inject] readonly ILocalLoadingOverlayProvider loadingOverlays = null!;
    TutorialHandObject? hand;
    WorkshopScreenRequest request = new(1);
    LocalLoadingOverlay? overlay;
    float busySeconds;

    public required EmpireStructureType house { get; init; }
    public required Button backButton { get; init; }
    public required Scroll scrollRect { get; init; }
    public required IReadOnlyList<WorkshopJobRow> rows { get; init; }
    public required WorkshopWorkerView work { get; init; }
    public ArtifactSetsDisplayView? artifactSetsDisplayView { get; init; }

    /// Only the forge's screen fills the window. The screens of other workshops are shown above the kingdom.
    public override bool IsFullScreen => house == EmpireStructureType.Forge;
    public override bool IsSingleInstance => true;

    Workshop Workshop => workshops.Of(house);

    public override object? SaveState() => request with { HasHand = false };

    public override void LoadState(object state)
    {
        request = state.AssertIs<WorkshopScreenRequest>() ?? request;
        ScrollToLevel(request.Level);
        if (request.HasHand && rows.ElementAtOrDefault(request.Level - 1) is { } row) hand = row.actionButton.PointingHand();
    }

    public void Update()
    {
        work.Show(Workshop);
        for (var i = 0; i < rows.Count; i++) rows[i].Tick();
        ShowOverlayWhileBusy();
    }

    protected override void OnCreate()
    {
        backButton.Clicked += Close;
        foreach (var (index, row) in rows.Index()) row.actionButton.Clicked += () => Act(index + 1);
    }

    protected override void OnEnable()
    {
        ListenWhileOn(() => Workshop.OnStateChanged += Refresh, () => Workshop.OnStateChanged -= Refresh);
        ListenWhileOn<EmpireStructureUpgradedSignal>(Refresh);                // an upgrade unlocks jobs and makes them faster
        foreach (var (index, row) in rows.Index()) row.Init(Workshop, index + 1);
        artifactSetsDisplayView?.LoadArtifactSets(workshopConfig.Forge.PossibleSetIds.Select(set => StaticData.DataLoader.GetArtifactSetDataById(set.Value))
            .OfType<Artifacts.ArtifactSetData>());
        Refresh();
    }

    protected override void OnDisable()
    {
        HideTutorialHand();
        HideOverlay();
    }

    void Refresh()
    {
        foreach (var row in rows) row.Refresh();
    }

    /// Scrolls to a job of the workshop by its level. The first one is at the top.
    void ScrollToLevel(int level)
    {
        if (level >= 1 && level <= rows.Count && rows.Count > 1) scrollRect.Normalized = new(0, 1 - (level - 1) / (float)(rows.Count - 1));
    }

    /// Handles a click on the workshop's job of this level: starts it, offers to finish it early, or collects its result. Ignored while a result is being
    /// collected, so that a double click doesn't start another job.
    void Act(int level)
    {
        if (Workshop.IsBusy) return;
        var hasTutorialHand = hand is { IsAlive: true };
        HideTutorialHand();
        switch (Workshop.GetActiveStateForLevel(level))
        {
            case WorkshopJobState.Idle: startDialog.Show(new(Workshop, level, hasTutorialHand)).Forget(); break;
            case WorkshopJobState.Running: jobController.SkipOrStop(Workshop, level); break;
            case WorkshopJobState.Ready: jobController.Collect(Workshop, level); break;
        }
    }

    void HideTutorialHand()
    {
        if (hand is { IsAlive: true }) hand.Object.Destroy();
        hand = null;
    }

    /// Shows a loading overlay while the result of a workshop's job is being collected or a job is being cancelled, unless that is finished quickly.
    void ShowOverlayWhileBusy()
    {
        busySeconds = Workshop.IsBusy ? busySeconds + Loop.UnscaledDelta : 0;
        if (busySeconds <= MaxSecondsUncovered) HideOverlay();
        else if (overlay is null) (overlay = loadingOverlays.Get(this)).StartLoading();
    }

    void HideOverlay()
    {
        loadingOverlays.Release(overlay);
        overlay = null;
    }
}
