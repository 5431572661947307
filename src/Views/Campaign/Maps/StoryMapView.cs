using System.Numerics;
using Engine;
using Engine.Animation;
using Engine.Drawing;
using Game.Campaign.Lands;
using Game.Widgets.Maps;
using Infrastructure.Signals;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Campaign.Maps;

/// The story map with all episodes. Its camera zooms into an episode and back.
public sealed class StoryMapView : Component, ILayout
{
    const float TransitionSeconds = .6f, EntryZoom = 2;

    static readonly Vector2 arrowOffset = new(-50, 32);

    [Inject] readonly StoryMapViewModel viewModel = null!;
    [Inject] readonly ISceneContextSignalBus signals = null!;
    [Inject] readonly Stage stage = null!;

    /// The zoom and position of the story map before an episode was opened. Restored when the player returns.
    Sight? before;
    StoryMapNode? entered;
    StoryMapLayout laidOut;
    int cameraMove, openLands;

    public required PinchableScrollRect pinchableScrollRect { get; init; }
    public required Group chart { get; init; }
    public required SpriteGraphic background { get; init; }
    public required SceneObject arrow { get; init; }
    public required IReadOnlyList<StoryMapNode> nodes { get; init; }

    /// Centres an episode, as far as the map's edges allow.
    public void FocusOn(int episode)
    {
        if (!viewModel.IsDisplayingEpisode) ApplySight(Above(NodeOf(episode)));
    }

    /// Rearranges the episodes on the story map if the window's size has changed.
    public void LayOut()
    {
        if (StoryMapLayout.In(this) is var now && now == laidOut) return;
        laidOut = now;
        chart.Object.SizeDelta = now.Size;
        foreach (var node in nodes) node.PlaceAt(CampaignMapElements.FromMiddle(now.PlaceOf(EpisodeLandConfig.Of(node.EpisodeNumber)), now.Size),
            now.Zoom);
        ShowPath();
    }

    protected override void OnCreate()
    {
        Listen(() => viewModel.OnChangeFocusRequired += Enter, () => viewModel.OnChangeFocusRequired -= Enter);
        Listen(() => viewModel.OnLoseFocusRequired += Leave, () => viewModel.OnLoseFocusRequired -= Leave);
    }

    protected override void OnEnable()
    {
        ListenWhileOn<SagaDifficultyChangedSignal>(Reload);
        ListenWhileOn<CampaignStageCompletedSignal>(Reload);
        ListenWhileOn<RequestFocusOnEpisodeNodeSignal>(signal =>
        {
            viewModel.LeaveEpisode(shouldAnimate: false);
            FocusOn(signal.episodeNumber);
        });
        ListenWhileOn(() => stage.Settled += ShowCurrentLand, () => stage.Settled -= ShowCurrentLand);
        LayOut();
        Reload();
        UpdateVisibility();
    }

    /// Scrolls to the current episode, since a change of the window's size can move it behind the controls.
    void ShowCurrentLand()
    {
        before = null;
        FocusOn(viewModel.CurrentEpisode);
    }

    void Reload()
    {
        foreach (var node in nodes) node.Initialize(viewModel.EntryOf(node.EpisodeNumber));
        openLands = viewModel.CurrentEpisode;
        arrow.SetActive(openLands > 0);
        ShowPath();
    }

    void ShowPath()
    {
        background.Show(new StoryMapBackground(openLands, laidOut));
        arrow.Position = NodeOf(openLands).Object.Position + arrowOffset * laidOut.Zoom;
    }

    /// Zooms in until the episode's island is large and in the middle of the screen.
    void Enter(int episode, bool shouldAnimate)
    {
        entered = NodeOf(episode);
        before = shouldAnimate ? new(pinchableScrollRect.Zoom, pinchableScrollRect.Position) : null;
        Travel(new(EntryZoom, -entered.Object.Position * EntryZoom), MapDisplayType.StoryMap, shouldAnimate);
    }

    void Leave(bool shouldAnimate)
    {
        Reload();
        Travel(before ?? Above(entered!), MapDisplayType.EpisodeMap, shouldAnimate);
    }

    void Travel(Sight goal, MapDisplayType outgoing, bool shouldAnimate)
    {
        var (start, own) = (new Sight(pinchableScrollRect.Zoom, pinchableScrollRect.Position), ++cameraMove);
        if (!shouldAnimate || !IsOn)
        {
            ApplySight(goal);
            UpdateVisibility();
            signals.TryFire(new MapInstantTransitionSignal(outgoing));
            return;
        }
        (chart.Alpha, chart.BlocksTouches, pinchableScrollRect.Enabled) = (1, false, false);
        signals.TryFire(new MapStartTransitionSignal(outgoing));
        Run(async token =>
        {
            await AnimationUtils.Over(TransitionSeconds, share =>
            {
                var distance = outgoing == MapDisplayType.StoryMap ? 1 - MathF.Pow(1 - share, 3) : Curve.Soft.At(share);
                if (own == cameraMove) ApplySight(new(float.Lerp(start.Zoom, goal.Zoom, distance), Vector2.Lerp(start.Position, goal.Position, distance)));
            }, token, unscaled: true);
            await Loop.Frames(2, token);                          // waits until the other map is completely visible
            if (own != cameraMove) return;
            UpdateVisibility();
            signals.TryFire(new MapEndTransitionSignal(outgoing == MapDisplayType.StoryMap ? MapDisplayType.EpisodeMap : MapDisplayType.StoryMap));
        }).Forget();
    }

    /// Hides and disables the story map while an episode is shown.
    void UpdateVisibility()
    {
        var isSeen = !viewModel.IsDisplayingEpisode;
        (chart.Alpha, chart.BlocksTouches, pinchableScrollRect.Enabled) = (isSeen ? 1 : 0, isSeen, isSeen);
    }

    void ApplySight(Sight sight) => (pinchableScrollRect.Zoom, pinchableScrollRect.Position) = sight;

    Sight Above(StoryMapNode node)
    {
        var spare = Vector2.Max(default, laidOut.Size - this.WindowSize) / 2;
        return new(1, Vector2.Clamp(new(0, -node.Object.Position.Y), -spare, spare));
    }

    StoryMapNode NodeOf(int episode) => nodes.LastOrDefault(node => node.EpisodeNumber <= episode) ?? nodes[0];

    readonly record struct Sight(float Zoom, Vector2 Position);
}
