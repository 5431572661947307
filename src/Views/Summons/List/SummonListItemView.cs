/*
 * Fills one reusable list panel for a summon and keeps its event banner and characters up to date.
 * Build creates the parts once, and SummonListView calls Init with a view model and two callbacks.
 * Init sets the fixed parts, calls RefreshPanelState for those that depend on the panel's state,
 * and then sizes the panel. BoostedSummonStateChangedSignal runs RefreshPanelState again while the
 * panel is enabled. The avatars go through Load, which shares one cancellation source, and
 * OnDisable cancels it and empties the slots before the panel is used again.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Layout;
using Engine.Typography;
using Game.Art.Landscapes;
using Game.Avatars;
using Game.Avatars.Slots;
using Game.Characters;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Screens.Tooltips;
using Game.StaticData.Colors;
using Game.Summons.Featured;
using Game.Tutorials.Tags;
using Game.Widgets.Backgrounds;
using Game.Widgets.Badges;
using Game.Widgets.Timers;
using Infrastructure.Formatting;
using Infrastructure.Waiting;
using Infrastructure.Wiring;
using static Game.Summons.List.SummonListItemViewModel;

namespace Game.Summons.List;

/// A type of character summon in the list: its icon, possible characters, current event and progress to the next reward.
public sealed class SummonListItemView : Component
{
    /// <summary>
    /// Foot is the height of the milestone bar's footer, of which the top FootUnderPanel units
    /// overlap the panel. A Regular panel with milestones is thus 236 + 108 - 24 = 320 high, and
    /// one of FeaturedHeight 330 + 84 = 414.
    /// </summary>
    const float Height = 236, FeaturedHeight = 330, Foot = 108, FootUnderPanel = 24;
    const float FeaturedScale = 2.9f, FeaturedDragonScale = 1.75f;

    /// The maximum width of the characters on a summon's panel, and the space above and below them.
    const float GuestWidth = 300, GuestMargin = 40;

    /// The positions and scales of the characters on a summon's panel. The last one is in the centre and in front.
    static readonly (float X, float Scale)[] places = [(80, 1.35f), (250, 1.35f), (165, 1.6f)];

    [Inject] readonly IPlayerSummonManager summonManager = null!;
    [Inject] readonly ISummonDefinitions definitions = null!;
    [Inject] readonly SummonSegmentedProgressBarViewModel.Factory progressBarModels = null!;
    [Inject] readonly SummonEventTooltips eventTooltips = null!;
    [Inject] readonly IColorsLibrary colorsLibrary = null!;
    [Inject] readonly IHeroesMemoryPool heroesMemoryPool = null!;

    SummonListItemViewModel? shown;
    Action<SummonInstanceData>? selected, expired;
    CancellationTokenSource? loading;

    public static TemplateInstantiator<SummonListItemView> Template { get; } = new(Build);

    public required SceneObject panel { get; init; }
    public required SpriteGraphic scenery { get; init; }
    public required Label titleText { get; init; }
    public required Label descText { get; init; }
    public required SceneObject boostedEvent { get; init; }
    public required SpriteGraphic boostedEventIcon { get; init; }
    public required SimpleBadgeView boostedEventText { get; init; }
    public required Button boostedEventInfoButton { get; init; }
    public required Label featuredHeroNameText { get; init; }
    public required Label featuredHeroOfferText { get; init; }
    public required TextTimerVisuals textTimer { get; init; }
    public required LoadCharacterAvatar[] characterLoaders { get; init; }
    public required LoadCharacterAvatar featuredCharacterLoader { get; init; }
    public required SpriteGraphic iconBackground { get; init; }
    public required SpriteGraphic iconImage { get; init; }
    public required PanelNotificationController notificationController { get; init; }
    public required SceneObject milestonesBackground { get; init; }
    public required SummonSegmentedProgressBarView milestones { get; init; }

    /// <summary>
    /// Needs shown, so it can be read only after Init has stored the view model. All states but
    /// Regular and BoostedEvent get the taller FeaturedHeight.
    /// </summary>
    float PanelHeight => shown!.State is PanelState.Regular or PanelState.BoostedEvent ? Height : FeaturedHeight;

    public void Init(SummonListItemViewModel viewModel, Action<SummonInstanceData> onItemSelected, Action<SummonInstanceData> onLimitTimerExpired)
    {
        (shown, selected, expired) = (viewModel, onItemSelected, onLimitTimerExpired);
        var (summon, config, rgbColor) = (viewModel.Summon, viewModel.Summon.Config, viewModel.Summon.Config.Tint.ToRgbColor());
        scenery.Object.Name = $"Summon{config.fixedId}";
        scenery.Tagged("first-summon", config.isTutorialSummon);
        scenery.Show(new SceneryPanel(new LandscapePicture(PanelBackgroundsData.All.backgrounds[config.backgroundsScenery]), IsShaded: true, IsClosed: false));
        titleText.Says(summon.DisplayName);
        descText.Says(config.DescriptionText);
        iconBackground.Show(new RewardCellBackground(rgbColor));
        iconImage.ShowIcon(definitions.SafelyGetIcon(config.iconSpriteIndex));
        // A count of zero passes an empty string, so a reused panel doesn't show the number of its
        // former summon.
        notificationController.SetDynamicWidthNotificationText(viewModel.PossibleSummonsCount > 0 ? viewModel.PossibleSummonsCount.ToGameString() : "");
        // SecondsLeft asks the summon manager anew at each call instead of keeping a value from
        // Init. If the time is already over, the timer stays hidden and expired isn't called from
        // here.
        if (textTimer.Object.SetActiveState(config.HasTimeLimit && SecondsLeft() > 0))
            textTimer.SetRefreshMethod(SecondsLeft, onTimerFinished: () => expired?.Invoke(summon), isStrict: true);
        RefreshPanelState();

        var hasMilestones = milestonesBackground.SetActiveState(summon.HasMilestoneBar);
        if (hasMilestones) milestones.Init(progressBarModels.Create(summon));
        panel.Top(SummonListScene.PanelWidth, PanelHeight);
        // The root grows past the panel only if there is a milestone bar; the footer is placed at
        // the root's bottom and so appears below the panel. Without it, root and panel have the
        // same height.
        Object.SizeDelta = new(SummonListScene.PanelWidth, PanelHeight + (hasMilestones ? Foot - FootUnderPanel : 0));

        long SecondsLeft() => summonManager.GetSecondsUntilSummonEndTime(summon);
    }

    protected override void OnEnable()
    {
        ListenWhileOn<BoostedSummonStateChangedSignal>(() =>
        {
            // The signal can arrive between enabling and the first Init, when there is no view
            // model yet.
            if (shown is not null) RefreshPanelState();
        });
    }

    /// Removes the characters and cancels their loading, since the panel may be reused for another type of summon.
    protected override void OnDisable()
    {
        loading?.Cancel();
        // A cancelled source stays cancelled, so it is dropped here. Otherwise each later Load
        // would pass a token that is already cancelled, and the characters wouldn't be loaded.
        loading = null;
        foreach (var loader in characterLoaders) loader.ClearCharacter();
        featuredCharacterLoader.ClearCharacter();
    }

    void RefreshPanelState()
    {
        var (summon, state) = (shown!.Summon, shown.State);
        if (boostedEvent.SetActiveState(state is PanelState.BoostedEventWithFeaturedHero or PanelState.BoostedEvent))
        {
            // Falls back to the heroes icon when the event has none of its own.
            boostedEventIcon.ShowIcon(BoostedSummonUtils.GetBoostedSummonIconSprite(summon) ?? "heroes");
            boostedEventText.Init(BoostedSummonUtils.GetBoostedSummonText(summon),
                BoostedSummonUtils.GetBoostedSummonColor(summon, colorsLibrary).ToRgbColor());
            boostedEventInfoButton.Object.SetActive(BoostedSummonUtils.IsSupportingTooltip(summon));
        }

        // A HighlightedHero panel shows the first character of its normal list as the large one;
        // other states use FeaturedCharacter, which may be null. In that case Load clears the
        // large slot and the small slots are filled instead, so both are never seen together.
        var featured = state == PanelState.HighlightedHero ? shown.CharactersToDisplay.FirstOrDefault() : shown.FeaturedCharacter;
        Load(featuredCharacterLoader, featured, featured?.IsDragon == true ? FeaturedDragonScale : FeaturedScale, shouldLookRight: false);
        if (featuredHeroNameText.Object.SetActiveState(shown.FeaturedCharacter is not null))
        {
            featuredHeroNameText.Says(featured!.DisplayName);
            featuredHeroNameText.Style = featuredHeroNameText.Style with { Color = Palette.Rarity(featured.Rarity).Light(.45) };
        }
        // Sets an empty text in every other state, which also removes the offer that a former
        // state or summon left.
        featuredHeroOfferText.Text = state == PanelState.BoostedEventWithFeaturedHero ? BoostedSummonUtils.GetFeaturedHeroPanelSubtitleText(summon) ?? "" : "";
        // The loaders were built from places, so each index exists in both. Characters fill the
        // slots in order: with two, they stand at x 80 and 250, and the centre slot at 165 is
        // cleared because ElementAtOrDefault returns null. A featured character clears all three.
        foreach (var (index, loader) in characterLoaders.Index())
            Load(loader, featured is null ? shown.CharactersToDisplay.ElementAtOrDefault(index) : null, places[index].Scale, shouldLookRight: index != 0);
    }

    void Load(LoadCharacterAvatar slot, ICharacter? character, float scale, bool shouldLookRight)
    {
        // A slot that already has this character is left as it is, so RefreshPanelState can run
        // repeatedly without reloading. The room is 300 wide and 40 lower than the panel, so 196
        // or 290 high. Loads aren't awaited; the token is what ends them when the panel is
        // disabled.
        if (character is null) slot.ClearCharacter();
        else if (slot.CharacterBaseId != character.BaseId)
            slot.LoadFromPool(
                (loading ??= new()).Token, heroesMemoryPool, character.BaseId, nameof(SummonListView), character,
                shouldLookRight, scale, shouldIgnoreLruCap: true, room: new(GuestWidth, PanelHeight - GuestMargin)).Forget();
    }

    static SummonListItemView Build(SceneObject root)
    {
        root.Top(SummonListScene.PanelWidth, Height);
        var footer = root.DarkPanel().Bottom(SummonListScene.PanelWidth, Foot);
        var panel = root.Child("Panel").Top(SummonListScene.PanelWidth, Height);
        var scenery = panel.Child("Scenery").Add(new SpriteGraphic()).Fill();
        var stage = panel.Viewport().Fill(inset: 7);
        LoadCharacterAvatar[] loaders = [.. places.Select(place => stage.Child("Feet").Bottom(0, 0, x: place.X, y: 20).Add(new LoadCharacterAvatar()))];
        var news = panel.Child("News").Add(new Row { Spacing = 7, FitsContent = true }).TopLeft(0, 46, x: 24, y: 130);
        var iconGraphic = news.Icon("heroes", 38);
        var tag = news.Tag("", Palette.Red);
        var info = news.IconButton("info", Palette.Blue, iconSize: 26).Center(46, 46).WithHoverTooltip();
        var background = panel.Child("Sign").Add(new SpriteGraphic()).TopRight(92, 92, x: 2, y: -14);
        var view = root.Add(new SummonListItemView
        {
            panel = panel,
            scenery = scenery,
            titleText = panel.Text("", TextStyles.Title(41)).Aligned(Align.Start).AutoSize(24).TopLeft(400, 56, x: 24, y: 12),
            descText = panel.Text("", TextStyles.Bright(23)).Wrapped().Aligned(Align.Start, Align.Start).AutoSize(16).TopLeft(290, 60, x: 25, y: 68),
            boostedEvent = news.Object,
            boostedEventIcon = iconGraphic,
            boostedEventText = tag,
            boostedEventInfoButton = info,
            featuredHeroNameText = panel.Text("", TextStyles.Title(30)).Aligned(Align.Start).AutoSize(20).TopLeft(320, 38, x: 25, y: 184),
            featuredHeroOfferText = panel.Text("", TextStyles.Bright(21)).Wrapped().Aligned(Align.Start, Align.Start).AutoSize(15)
                .TopLeft(320, 50, x: 25, y: 222),
            textTimer = panel.TextTimer("General.EndsIn").BottomLeft(x: 22, y: 18).TextTimerVisuals,
            characterLoaders = loaders,
            featuredCharacterLoader = stage.Child("Featured").Bottom(0, 0, x: 165, y: 16).Add(new LoadCharacterAvatar()),
            iconBackground = background,
            iconImage = background.Icon("horn", 70),
            notificationController = background.Badges(),
            milestonesBackground = footer.Object,
            milestones = SummonSegmentedProgressBarView.Build(footer, width: 620).Move(y: -6),
        });
        // The handlers are added once and read selected, shown and eventTooltips at the click, so
        // they act on the summon of the latest Init.
        scenery.Clickable().Clicked += () => view.selected?.Invoke(view.shown!.Summon);
        info.Clicked += () => view.eventTooltips.Show(view.shown!.Summon, info.Object);
        return view;
    }
}
