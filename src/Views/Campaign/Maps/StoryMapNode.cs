/*
 * Places one episode on the story map, shows its state and opens it on a click. StoryMapView
 * positions the node with PlaceAt and fills it with Initialize, which it repeats after a change of
 * difficulty or a completed stage. The State set there decides both the look and how a click is
 * answered.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Widgets.Badges;
using Game.Widgets.FloatingLabels;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Campaign.Maps;

/// An episode on the story map, with its name and stars.
public sealed class StoryMapNode : Component
{
    public enum EpisodeState { Locked, Unlocked, ComingSoon }

    [Inject] readonly StoryMapViewModel viewModel = null!;
    [Inject] readonly IQuickLabelPopper quickLabels = null!;

    public required int EpisodeNumber { get; init; }

    /// The episode's name and stars. Faded out while the camera moves into the episode.
    public required SceneObject sign { get; init; }
    public required Button button { get; init; }
    public required SpriteGraphic nodeImage { get; init; }
    public required Label episodeTitleText { get; init; }
    public required Label starsCounterText { get; init; }
    public required StarsController starsController { get; init; }
    public required SceneObject lockIcon { get; init; }
    public required SceneObject currentGlow { get; init; }
    public required EpisodeArtifactSetButton episodeIconButton { get; init; }
    public required PanelNotificationController notificationController { get; init; }

    public EpisodeState State { get; private set; }

    public void PlaceAt(Vector2 place, float zoom)
    {
        // The sign is placed separately with the same values; otherwise the name and stars would
        // stay behind when the map is rearranged.
        Object.Position = sign.Position = place;
        Object.Scale = sign.Scale = new(zoom);
    }

    public void Initialize(StoryMapEpisode land)
    {
        State = land.State;
        var isOpen = State == EpisodeState.Unlocked;
        nodeImage.Material = isOpen ? null : Material.Greyscale;
        // Without episode data only the number remains, as in "7. ".
        episodeTitleText.Text = $"{EpisodeNumber}. {land.Episode?.EpisodeName}";
        starsCounterText.Text = State switch
        {
            EpisodeState.Locked => "General.Locked".Translate(),
            EpisodeState.ComingSoon => $"{"General.ComingSoon".Translate()}...",
            _ => "",
        };
        lockIcon.SetActive(!isOpen);
        currentGlow.SetActive(land.IsCurrent);
        // Null takes the Enter key away from a node that was current before, since Initialize runs
        // again on the same node.
        button.Shortcut = land.IsCurrent ? Key.Enter : null;
        starsController.Object.SetActive(isOpen);
        starsController.UpdateStars(StageStarStateExtensions.SumUp(land.Record.Stages), SagaDifficulty.Normal);
        episodeIconButton.Show(land.Episode);
        notificationController.ShowRewardNotification(land.Record.IsBlitzPrizeReady);
    }

    protected override void OnCreate() => button.Clicked += () =>
    {
        // An episode that is coming soon ignores the click without a label. Otherwise TryEnter
        // both checks and opens, so even a node shown as locked can open when the view model
        // allows a preview; the label appears only if it returns false.
        if (State != EpisodeState.ComingSoon && !viewModel.TryEnter(EpisodeNumber))
            quickLabels.PopQuickLabel(this, "General.Locked".Translate(), playSound: true);
    };
}
