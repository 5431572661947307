/*
 * Passes arrow clicks, paging keys and home clicks to EpisodeScreenHUDViewModel, and redraws
 * itself from that model's properties. For a new map the model calls back in a fixed order:
 * CreateMap builds it under loadingMaps, Prepare waits for its pictures, and Reveal moves it into
 * mapContainer. Signals only trigger Refresh, which reads the whole state anew.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Game.Campaign.Episodes;
using Game.Campaign.Maps;
using Game.Screens;
using Game.Tutorials;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Campaign.Hud;

/// The controls above both maps of the campaign: title, arrows to the neighbouring episodes, home button, tutorial hand, and the progress bar for blitz
/// victories, which are won within few turns.
public sealed class EpisodeScreenHUDView : Component, IUpdate
{
    [Inject] readonly EpisodeScreenHUDViewModel hudViewModel = null!;
    [Inject] readonly IEpisodeMapLookupService episodes = null!;
    [Inject] readonly ISceneContextSignalBus signals = null!;
    [Inject] readonly Keyboard keyboard = null!;

    TutorialHandObject? hand;

    public required SceneObject mapContainer { get; init; }

    /// The invisible parent for maps that are being loaded.
    public required SceneObject loadingMaps { get; init; }

    public required EpisodeMapTitleView titleView { get; init; }
    public required BlitzSliderView blitzSlider { get; init; }
    public required Button leftArrowButton { get; init; }
    public required Button rightArrowButton { get; init; }
    public required Button homeButton { get; init; }

    public EpisodeMapView CreateMap(EpisodeData episode, IReadOnlyList<StageDescriptor> stages) =>
        new TemplateInstantiator<EpisodeMapView>(root => CampaignMapElements.EpisodeMap(root, episode, stages)).Create(loadingMaps);

    public Task Prepare(EpisodeMapView map)
    {
        var pictures = GraphicsPreloader.Prepare(map.Object);
        // With no pictures to wait for, TrueForAll is true at once.
        return Loop.Until(() => Array.TrueForAll(pictures, picture => picture.IsCompleted));
    }

    public void Reveal(EpisodeMapView map)
    {
        mapContainer.Add(map.Object);
        map.Reveal();
    }

    public void ShowTutorialHandOnTransform(ISceneElement target)
    {
        // Only one hand is tracked, so the former one must be destroyed before its reference is
        // overwritten.
        HideTutorialHand();
        hand = target.PointingHand();
    }

    public void HideTutorialHand()
    {
        hand?.Object.Destroy();
        hand = null;
    }

    public void Update()
    {
        // Page repeats the check behind the arrows, so a key does nothing where no permitted
        // episode follows.
        if (keyboard.PageStep is not 0 and var step && Object.GetInParents<PresentableScreen>() is { IsFocused: true }) hudViewModel.Page(step);
    }

    protected override void OnCreate()
    {
        // The model reaches the hand and the maps through this reference, so it must be set before
        // guidance or loading starts.
        hudViewModel.Init(this);
        leftArrowButton.Clicked += () => hudViewModel.Page(-1);
        rightArrowButton.Clicked += () => hudViewModel.Page(1);
        homeButton.Clicked += hudViewModel.OnHomeButtonClicked;
    }

    protected override void OnEnable()
    {
        ListenWhileOn(() => hudViewModel.OnRefreshRequired += Refresh, () => hudViewModel.OnRefreshRequired -= Refresh);
        ListenWhileOn<EpisodeLoadedSignal>(Refresh, signals);
        ListenWhileOn<MapInstantTransitionSignal>(Refresh, signals);
        ListenWhileOn<MapStartTransitionSignal>(Refresh, signals);
        ListenWhileOn<MapEndTransitionSignal>(Refresh, signals);
        // Catches up with changes whose signals were missed while this was disabled.
        Refresh();
    }

    /// <summary>
    /// Goes through the model because it must also forget the guided stage, not just hide the hand.
    /// </summary>
    protected override void OnDisable() => hudViewModel.EndGuidance();

    void Refresh()
    {
        leftArrowButton.Object.SetActive(hudViewModel.ShouldShowLeftArrow);
        rightArrowButton.Object.SetActive(hudViewModel.ShouldShowRightArrow);
        // Enter pages onwards only when a map is loaded and none of its main stages is incomplete.
        rightArrowButton.Shortcut = hudViewModel.IsLandWon ? Key.Enter : null;
        homeButton.Object.SetActive(hudViewModel.ShouldShowHomeButton);
        blitzSlider.Object.SetActive(hudViewModel.ShouldDisplayBlitzSlider);
        // Without a shown episode the title keeps its old text, and the slider has just been
        // hidden.
        if (hudViewModel.ShownEpisode is not { } episode) return;
        titleView.Init(episodes.GetEpisodeData(EpisodeType.Story, episode)!);
        blitzSlider.Show(episode);
    }
}
