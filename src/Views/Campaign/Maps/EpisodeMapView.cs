/*
 * Runs the map of one episode. LayOut places the stages, their paths and the party's places for
 * the window; Refresh redraws everything from the saved progress. A first victory puts the next
 * stage into `opening`, which Refresh draws as locked until Update finds the screen in view and
 * starts Open, the unlocking animation. `show` belongs to that animation, and any Refresh cancels
 * it; if `opening` is kept, Update plays it again from the start.
 */
using System.Numerics;
using Engine;
using Engine.Animation;
using Engine.Audio;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Game.Art;
using Game.Campaign.Episodes;
using Game.Campaign.Lands;
using Game.Characters;
using Game.Players;
using Game.Screens;
using Game.Shell;
using Game.Tutorials.Tags;
using Game.Widgets.Audio;
using Game.Widgets.FloatingLabels;
using Infrastructure.Assets;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Campaign.Maps;

/// The map of an episode: the path between its stages, and the party beside the next one.
public sealed class EpisodeMapView : Component, IUpdate, ILayout
{
    const float HopSeconds = .45f, HopHeight = 70, PartyHeight = 77, PartyGap = 28;

    [Inject] readonly ISagaProgressManager saga = null!;
    [Inject] readonly ISagaDifficultyHolder shown = null!;
    [Inject] readonly ILocalPlayerProvider players = null!;
    [Inject] readonly ILoadingProgressOverlay loading = null!;
    [Inject] readonly ISceneContextSignalBus signals = null!;
    [Inject] readonly IQuickLabelPopper quickLabels = null!;
    [Inject] readonly AudioManager audio = null!;
    [Inject] readonly Stage stage = null!;

    /// The stage that was unlocked by the last victory. Displayed as locked until the map is visible, so that the player sees it being unlocked.
    StageNode? opening;
    /// The stage to which the map was last scrolled.
    StageNode? sought;
    /// <summary>
    /// Null means that no animation has been started since the last Refresh, which is what Update
    /// waits for.
    /// </summary>
    CancellationTokenSource? show;
    /// <summary>
    /// Passed to the nodes, which carry the tag for tutorials only once this is true.
    /// </summary>
    bool isRevealed;
    EpisodeMapLayout episodeMapLayout = EpisodeMapLayout.Upright;
    /// <summary>
    /// Needed because the layout field already starts as Upright: in an upright window, the
    /// comparison in LayOut alone would skip the very first arrangement.
    /// </summary>
    bool isLaidOut;

    public required EpisodeData episodeData { get; init; }
    public required Scroll scroll { get; init; }
    public required SpriteGraphic background { get; init; }

    /// The stages and other objects on the map of a campaign episode. They are scaled together with the islands of the map.
    public required SceneObject signs { get; init; }
    public required SceneObject pathContainer { get; init; }
    public required IReadOnlyList<StageNode> nodes { get; init; }
    public required SceneObject party { get; init; }
    public required SceneObject highlight { get; init; }

    public int EpisodeNumber => episodeData.episodeNumber;

    /// <summary>
    /// Null if the progress names no current stage for this difficulty, or one that isn't on this
    /// map. Refresh then hides the party and the arrow.
    /// </summary>
    public StageNode? NextIncompleteMainStageNode =>
        FindStageNode(saga.GetCurrentMainStageForEpisode(EpisodeType.Story, EpisodeNumber, shown.Difficulty)?.stageId);

    /// <summary>
    /// Falls back to the last stage, so the episode needs at least one.
    /// </summary>
    StageNode NextStageNode => NextIncompleteMainStageNode ?? nodes[^1];

    public StageNode? FindStageNode(string? stageId) => nodes.FirstOrDefault(node => node.StageDescriptor.stageId == stageId);

    public bool IsUnlocked(StageNode node) => ProgressOf(node).Unlocked;

    /// Called when the map has become visible. Tutorials start only now, so that the player sees the stage at which they point.
    public void Reveal()
    {
        ScrollTo(NextStageNode);
        // Must be set before Refresh, which passes it on to the nodes. Refresh gets `opening` back
        // so that a waiting unlock isn't lost.
        isRevealed = true;
        Refresh(opening);
        this.StartsTutorial("campaign");
    }

    /// Scrolls to a stage, if the map is higher than the window.
    public void ScrollTo(StageNode node)
    {
        sought = node;
        // Positions count upwards from the map's centre. On a map 1600 high, a stage at 0 gives
        // .5, one at 200 gives .75, and from 400 on the value stays at 1.
        scroll.Normalized = new(0, Math.Clamp(.5f + node.Object.Position.Y / (episodeMapLayout.Size.Y / 2), 0, 1));
    }

    /// Places the campaign episode's islands and the stages on them. Their positions depend on the window's width.
    public void LayOut()
    {
        if (EpisodeMapLayout.In(this) is var now && now == episodeMapLayout && isLaidOut) return;
        (episodeMapLayout, isLaidOut) = (now, true);
        scroll.Object.SizeDelta = scroll.Object.SizeDelta with { Y = episodeMapLayout.Size.Y };
        scroll.IsVertical = !episodeMapLayout.IsWide;
        // A wide map doesn't scroll, so an offset left from the upright layout has to be reset.
        if (episodeMapLayout.IsWide) scroll.Put(default);
        background.Center(episodeMapLayout.Size.X, episodeMapLayout.Size.Y).Show(new EpisodeMapBackground(EpisodeNumber, episodeMapLayout));
        signs.Scale = new(episodeMapLayout.Zoom);

        var episodeLandConfig = EpisodeLandConfig.Of(EpisodeNumber);
        Vector2[] stagePositions = [.. episodeMapLayout.StagePositions(episodeLandConfig, nodes.Count).Select(OnSigns)];
        var things = episodeMapLayout.PropBounds(episodeLandConfig);
        // PathDots only adds dots, so those of the previous layout must go first.
        pathContainer.Clear();
        foreach (var (index, node) in nodes.Index())
        {
            // index ^ 1 pairs the stages 0 with 1, 2 with 3 and so on, and the party stands on the
            // side away from the partner. If the last stage has no partner, the default is the
            // map's centre, so the party stands on the outer side.
            var (seat, side) = (stagePositions[index], Math.Sign(stagePositions[index].X - stagePositions.ElementAtOrDefault(index ^ 1).X));
            // For an ordinary disc of 72, the party stands 72 * .6 + 28 = 71.2 to the side and 6
            // lower.
            var partyPlace = seat + new Vector2(side * (node.Object.Size.X * .6f + PartyGap), -6);
            node.PlaceAt(seat, partyPlace, index == 0 ? [] : CampaignMapElements.PathDots(pathContainer, stagePositions[index - 1], seat, IsBehind));
        }
        // The new dots are all pale and the party's place may have moved, so the progress is drawn
        // again.
        Refresh(opening);

        // The signs are scaled by Zoom, so positions within them are divided by it. On a map of
        // 1000 by 800 with zoom 2, the point 700,300 becomes 100,50.
        Vector2 OnSigns(Vector2 point) => CampaignMapElements.FromMiddle(point, episodeMapLayout.Size) / episodeMapLayout.Zoom;

        bool IsBehind(Vector2 sign)
        {
            // The reverse of OnSigns, since the props' bounds are in picture coordinates: 100,50
            // becomes 700,300 again.
            var point = episodeMapLayout.Size / 2 + episodeMapLayout.Zoom * sign with { Y = -sign.Y };
            return things.Any(thing => thing.Contains(point.X, point.Y));
        }
    }

    public void Update()
    {
        if (opening is not { } node || show is not null
            || Object.GetInParents<PresentableScreen>() is not { IsFocused: true } || loading.IsDisplaying()) return;
        // Set before Open starts, so that the next frame doesn't start a second animation.
        show = new();
        Open(node, show.Token).Forget();
    }

    protected override void OnCreate()
    {
        foreach (var node in nodes) node.button.Clicked += () => Touch(node);
        // The hero with the highest level represents the party; without heroes, it stays empty.
        if (players.LocalPlayer!.AllCharacters.MaxBy(hero => hero.Level) is { } leader) party.Actor(leader.CharClass, PartyHeight);
        Listen<CampaignStageCompletedSignal>(RefreshCompletedStageUI);
        Listen<SagaDifficultyChangedSignal>(() => Refresh(opened: null));
    }

    protected override void OnEnable()
    {
        if (Music is { } music) audio.PushMusic(music, nameof(EpisodeMapView));
        ListenWhileOn(() => stage.Settled += KeepInSight, () => stage.Settled -= KeepInSight);
        ListenWhileOn<MapStartTransitionSignal>(
            transition => this.StartsTutorial("campaign", isMatch: transition.outgoingDisplayType == MapDisplayType.StoryMap), signals);
        LayOut();
        // LayOut returns early if the window hasn't changed, but the progress may have. This also
        // clears the `show` that OnDisable cancelled, without which Update would never resume a
        // waiting unlock.
        Refresh(opening);
    }

    protected override void OnDisable()
    {
        show?.Cancel();
        if (Music is { } music) audio.PopMusic(music, nameof(EpisodeMapView));
    }

    /// Scrolls to the current stage, since a change of the window's size can move it behind the controls.
    void KeepInSight() => ScrollTo(sought ?? NextStageNode);

    AssetRef<Sound>? Music => episodeData.backgroundMusicRef is { } track ? new(track) : null;

    void RefreshCompletedStageUI(CampaignStageCompletedSignal won)
    {
        // Victories on another difficulty or in another episode are ignored. Repeated ones keep
        // the unlock that is still waiting; after a first victory with no stage left, there is
        // nothing to open.
        if (won.sagaDifficulty == shown.Difficulty && FindStageNode(won.stageId) is not null) Refresh(won.isFirstTime ? NextIncompleteMainStageNode : opening);
    }

    void Refresh(StageNode? opened)
    {
        show?.Cancel();
        (opening, sought, show) = (opened, null, null);
        // The stage in `opening` is already unlocked in the progress and is drawn as locked on
        // purpose.
        foreach (var node in nodes) Draw(node, IsUnlocked(node) && node != opening);

        var next = NextIncompleteMainStageNode;
        party.SetActive(next is not null);
        highlight.SetActive(next is not null && opening is null);
        if (next is null) return;
        // While an unlock is waiting, the party stays at the stage before. Stage numbers start at
        // 1 and indexes at 0: for stage 4, it is nodes[2], which is stage 3. Max keeps stage 1 at
        // index 0.
        party.Position = (opening is null ? next : nodes[Math.Max(0, next.StageDescriptor.stageNumber - 2)]).PartyPlace;
        highlight.Position = next.Object.Position;
    }

    async Task Open(StageNode node, CancellationToken token)
    {
        try
        {
            ScrollTo(node);
            await Loop.Delay(.25, unscaled: true, token);
            await node.PlayUnlock(token);
            audio.PlayNotificationSfx(AudioManager.NotificationSfxType.Completion);
            // Replaces the lock before the party arrives; Initialize also undoes the rotation and
            // growth that PlayUnlock left on it.
            Draw(node, isUnlocked: true);
            var start = party.Position;
            await AnimationUtils.Over(HopSeconds, share =>
                party.Position = Vector2.Lerp(start, node.PartyPlace, share) + new Vector2(0, HopHeight * MathF.Sin(share * MathF.PI)), token, unscaled: true);
            // Cancels its own token too, which has no effect because no waiting follows. Clearing
            // `opening` brings the arrow back.
            Refresh(opened: null);
        }
        catch (OperationCanceledException) { }                    // the map is redrawn by whatever cancels this
    }

    void Draw(StageNode node, bool isUnlocked) =>
        node.Initialize(isUnlocked, ProgressOf(node), shown.Difficulty, isRevealed);

    void Touch(StageNode node)
    {
        // Asks the progress, not the drawing, so a stage whose unlock animation is still waiting
        // can already be opened.
        if (IsUnlocked(node)) signals.TryFire(new StageOpenRequestedSignal(node.StageDescriptor));
        else quickLabels.PopQuickLabel(node, "General.Locked".Translate(), playSound: true);
    }

    ImmutableStageProgress ProgressOf(StageNode node) => saga.GetOrCreateStageProgress(node.StageDescriptor.stageId, shown.Difficulty);
}
