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

/// All job levels of a workshop, one below the other, and somebody who shows how the work goes.
public sealed class WorkshopScreenView : PresentableScreen, IUIControllerViewVoidPayload, IUpdate
{
    const float MostSecondsUncovered = .15f;

    [Inject] readonly WorkshopRegistry workshops = null!;
    [Inject] readonly WorkshopConfig plan = null!;
    [Inject] readonly WorkshopJobController orders = null!;
    [Inject] readonly IUIController<WorkshopStartRequest> startDialog = null!;
    [Inject] readonly ILocalLoadingOverlayProvider covers = null!;
    TutorialHandObject? hand;
    WorkshopScreenRequest request = new(1);
    LocalLoadingOverlay? cover;
    float busySeconds;

    public required EmpireStructureType house { get; init; }
    public required Button backButton { get; init; }
    public required Scroll scrollRect { get; init; }
    public required IReadOnlyList<WorkshopJobRow> rows { get; init; }
    public required WorkshopWorkerView work { get; init; }
    public ArtifactSetsDisplayView? artifactSetsDisplayView { get; init; }

    /// The others open over the kingdom.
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
        CoverWhileBusy();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        backButton.Clicked += Close;
        foreach (var (place, row) in rows.Index()) row.actionButton.Clicked += () => Act(place + 1);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        ListenWhileOn(() => Workshop.OnStateChanged += Refresh, () => Workshop.OnStateChanged -= Refresh);
        ListenWhileOn<EmpireStructureUpgradedSignal>(Refresh);                // a higher house opens another job, and works faster
        foreach (var (place, row) in rows.Index()) row.Init(Workshop, place + 1);
        artifactSetsDisplayView?.LoadArtifactSets(plan.Forge.PossibleSetIds.Select(set => StaticData.DataLoader.GetArtifactSetDataById(set.Value))
            .OfType<Artifacts.ArtifactSetData>());
        Refresh();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        HideTutorialHand();
        Uncover();
    }

    void Refresh()
    {
        foreach (var row in rows) row.Refresh();
    }

    /// The first at the top, the last at the bottom.
    void ScrollToLevel(int level)
    {
        if (level >= 1 && level <= rows.Count && rows.Count > 1) scrollRect.Normalized = new(0, 1 - (level - 1) / (float)(rows.Count - 1));
    }

    /// A second click on what is being collected doesn't order the next already.
    void Act(int level)
    {
        if (Workshop.IsBusy) return;
        var isLed = hand is { IsAlive: true };
        HideTutorialHand();
        switch (Workshop.GetActiveStateForLevel(level))
        {
            case WorkshopJobState.Idle: startDialog.Show(new(Workshop, level, isLed)).Forget(); break;
            case WorkshopJobState.Running: orders.SkipOrStop(Workshop, level); break;
            case WorkshopJobState.Ready: orders.Collect(Workshop, level); break;
        }
    }

    void HideTutorialHand()
    {
        if (hand is { IsAlive: true }) hand.Object.Destroy();
        hand = null;
    }

    /// While the player waits for a job that is collected or given up. What takes but a moment doesn't flicker.
    void CoverWhileBusy()
    {
        busySeconds = Workshop.IsBusy ? busySeconds + Loop.UnscaledDelta : 0;
        if (busySeconds <= MostSecondsUncovered) Uncover();
        else if (cover is null) (cover = covers.Get(this)).StartLoading();
    }

    void Uncover()
    {
        covers.Release(cover);
        cover = null;
    }
}
