/*
 * Builds the screen with the list of game modes. Only the campaign's panel is placed here;
 * PlayModesView adds a row for each other mode to the same list, which it gets as contentPanel.
 */
using Engine;
using Engine.Building;
using Game.Art;
using Game.Bars;
using Game.Currencies;
using Game.Kit;
using Game.Widgets.Lists;

namespace Game.PlayModes;

public static class PlayModesScene
{
    public const string Name = "PlayModesScene";
    internal const float PanelWidth = 672;
    /// <summary>
    /// Also the list's bottom padding, so that the last panel can be scrolled clear of the fade,
    /// which covers the lowest 80 units.
    /// </summary>
    const float FadeHeight = 80;

    [SceneBuilder(Name)]
    public static PlayModesView Build(SceneObject root)
    {
        root.CurrencyPanel(right: [TopPanelCurrency.Energy, TopPanelCurrency.Diamond]);
        root.Landscape("army-hall").BlockTouches();
        root.SceneTitle("General.Battle");
        var list = root.Viewport().ResponsiveWidth(720, top: 224, wide: PanelColumnsLayout.WideFrom).Child("Modes")
            .Add(new PanelColumnsLayout { PanelWidth = PanelWidth, Padding = new(Top: 16, Bottom: FadeHeight) }).Scrolls();
        // Made before the view adds its rows, which puts the campaign first in the list.
        var campaign = list.PlacePanel("meadow", "GetMore.ItemTitle.StoryEpisode", "Playmode.Campaign.Hint", "aldric", height: 250).Top(PanelWidth, 333);
        campaign.Object.Name = "Campaign";
        root.Fade().DockBottom(FadeHeight).FromEdgeToEdge();
        return root.Add(new PlayModesView
        {
            closeButton = root.BackButton(),
            campaignButton = campaign.Clickable().PressedByEnter(),
            storyPlayModeListItem = campaign.Object.Add(new AnimatedListItem { AnimationDuration = .3f }),
            contentPanel = list.Object,
        });
    }
}
