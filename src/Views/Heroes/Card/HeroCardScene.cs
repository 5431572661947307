/*
 * Builds the object tree of the hero card and hands its parts to HeroCardView. The background,
 * pedestal, arrows and tools belong to the stage, while the sheet at the side carries the level,
 * stats, tabs and action buttons. AddPages creates the tab pages within the sunk field, and
 * AddActions creates the row of buttons. Much is built hidden or without a final size, because
 * HeroCardView and its panels decide on visibility and layout once a character is loaded.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Art;
using Game.Bars;
using Game.Currencies;
using Game.Guides;
using Game.Heroes.Locks;
using Game.Heroes.Panels;
using Game.Kit;
using Game.Ratings;
using Game.Talents;
using Game.Tutorials.Tags;
using Game.Widgets.Badges;
using Game.Widgets.Pictures;
using Game.Widgets.Sliders;

namespace Game.Heroes.Card;

public static class HeroCardScene
{
    public const string Name = "HeroCardScene";

    /// <summary>
    /// TopicWidth is 24 less than the 632 of the field around the guide topics.
    /// </summary>
    const float ArrowShare = .13f, TopicWidth = 608;

    [SceneBuilder(Name)]
    public static HeroCardView Build(SceneObject root)
    {
        root.BackgroundBelowScene();
        root.CurrencyPanel(right: [TopPanelCurrency.Gold, TopPanelCurrency.Diamond]);

        var scene = root.Child("Stage");
        var background = CharacterBackgroundView.Build(scene);
        scene.TopShade();
        // Built before the view because the header details need the pedestal as well.
        var statue = CharacterPedestalView.BuildBelowName(scene);
        var arrows = scene.Child("Arrows").HeightShare(ArrowShare, 1);
        var tools = arrows.Child("Tools").Fill(sides: 0, ends: 140).Move(y: -35)
            .Column(spacing: 12).TopRight(70, 0, x: -16).Shrinks().AtWindowEdge(isRight: true);
        var sheet = root.CharacterCardFrame(scene).FullHeight(693, top: 72, bottom: 12);
        // The height of 0 is provisional: HeroCardView.SetupUI stretches the field according to
        // whether action buttons are shown.
        var field = sheet.SunkField().Center(632, 0);

        // The initialisers run from top to bottom, so their order is also the order in which these
        // parts are created.
        return root.Add(new HeroCardView
        {
            backgroundView = background,
            pedestal = statue,
            backButton = scene.BackButton().Tagged("leave-hero"),
            closeButton = scene.IconButton("close", Palette.Red).TopLeft(69, 69, x: 17, y: 17).AtWindowEdge().Hidden(),
            prevCharacter = arrows.PageArrow(isNext: false).BottomLeft(x: 15),
            nextCharacter = arrows.PageArrow(isNext: true).BottomRight(x: -15),
            headerDetailsView = CharacterHeaderDetailsView.Build(scene, statue),
            classView = new CharacterClassView(scene).TopLeft(x: 20, y: 258),
            factionView = new CharacterFactionView(scene).TopLeft(x: 20, y: 314),
            maxStatsNote = scene.Plate("HeroCard.MaxStatsNote").TopLeft(x: 100, y: 36).AtWindowEdge().Object,
            sacrificeLockView = SacrificeLockView.Build(tools),
            heroTagView = HeroTagView.Build(tools, root),
            ratingsButtonView = RatingsButtonView.Build(tools),
            levelPanel = CharacterLevelPanel.Build(sheet).Top(y: 36),
            characterStats = CharacterInfoPanelStats.Build(sheet).Top(y: 92),
            pageField = field.Object,
            tabsPanel = AddPages(sheet, field),
            actions = AddActions(sheet),
            // the suggestion is shown above the tabs
            upgradeSuggestionNotificationView = UpgradeSuggestionNotificationView.Build(scene).Bottom(y: 70),
        });
    }

    static HeroCardTabsPanel AddPages(SpriteGraphic sheet, SpriteGraphic field)
    {
        // Creates one page for each value of TabTypes, so the panel can look up a page by type
        // without checking. The pages start hidden, and HeroCardTabsPanel activates the open one.
        // The artifacts page stays empty here because the panel fills it when it is first opened.
        var pages = Enum.GetValues<TabTypes>().ToDictionary(tab => tab, tab => field.Child($"{tab}Page").Fill().Hidden());
        return sheet.Object.Add(new HeroCardTabsPanel
        {
            pages = pages,
            abilities = CharacterAbilitiesPanel.Build(pages[TabTypes.Abilities]),
            talentTreePreview = TalentTreePreview.Build(pages[TabTypes.Abilities]).Bottom(y: 10),
            allStatsTopicView = GuidePresenterView.Build(pages[TabTypes.AllStats], TopicWidth,
                (GuideTopicType.CharacterStats, AllStatsTopicView.Build), (GuideTopicType.ArtifactRecommendation, ArtifactRecommendationTopicView.Build)),
            bossGuideTopicView = GuidePresenterView.Build(pages[TabTypes.BossGuide], TopicWidth),
        });
    }

    static HeroCardActionBar AddActions(SpriteGraphic sheet)
    {
        // As wide as the page field above it, 632.
        var row = sheet.Row(spacing: 11).Bottom(632, 92, y: 32);
        // The action bar and the sprite holder are components of the row itself. Only the buttons
        // and the slider are its children, which HeroCardActionBar.IsEmpty relies on.
        return row.Object.Add(new HeroCardActionBar
        {
            altarButtons =
            [
                AltarButton(Palette.Purple, share: 1, card => card.AscendButtonConfig),
                AltarButton(Palette.Blue, share: 1, card => card.AbilitiesUpgradeButtonConfig),
                AltarButton(Palette.Green, share: 1.4f, card => card.UpgradeButtonConfig),
            ],
            shardSummonButton = row.ActionButton("HeroCard.Summon", Palette.Yellow, textSize: 36).Center(440, 92).Hidden(),
            summonButtonSpriteHolder = row.Object.Add(new AssetSpriteHolder()),
            shardSlider = row.ShardSlider(440, 52, textSize: 27, canAskForMore: true).Hidden(),
        });

        // Creates a hidden altar button without text, since both depend on the hero and are set by
        // HeroCardActionBar.Show.
        HeroCardActionBar.AltarButton AltarButton(RgbColor rgbColor, float share, Func<HeroCardViewModel, HeroCardUpgradeButtonConfig?> config)
        {
            // The text grows with the button's share: a share of 1 gives size 28, and 1.4 gives
            // 32.4.
            var button = row.ActionButton("", rgbColor, textSize: 17 + 11 * share).Center(180, 92).Grows(share).Hidden();
            return new(button, button.Badges(), config);
        }
    }
}
