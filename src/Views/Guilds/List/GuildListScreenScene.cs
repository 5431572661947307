/*
 * Builds the screen for players who look for a guild: the hall with its title, and below it a
 * sheet with the search, the filters, the list and a footer. The local function List creates the
 * GuildsList component, and GuildListScreenView gets the remaining buttons and the currency panel.
 * The footer must exist before List runs, since List places the button for more guilds in it.
 */
using Engine;
using Engine.Building;
using Game.Bars;
using Game.Currencies;
using Game.GuildBosses;
using Game.Guilds.Hall;
using Game.Kit;
using Game.Widgets.Lists;
using Game.Wording;
using Infrastructure.Localization;

namespace Game.Guilds.List;

public static class GuildListScreenScene
{
    public const string Name = "GuildListScreenScene";
    /// <summary>
    /// The two heights set the position of the footer and also the end of the list, so changing one
    /// moves both.
    /// </summary>
    const float InnerWidth = 651, TabBarHeight = 160, FootHeight = 92;

    [SceneBuilder(Name)]
    public static GuildListScreenView Build(SceneObject root)
    {
        var hall = root.GuildHall(top: 420, topWhenWide: 250);
        hall.ForegroundAnchor.BigTitle("Guilds.Title", size: 93, arch: 8).Top(600, 140, y: -130);
        // The sheet reaches 46 below its parent's lower edge, so positions measured from its
        // bottom add 46.
        var sheet = hall.Lower.Frame().BlockTouches().FullHeight(699, bottom: -46);
        var footer = sheet.Child("Foot").DockBottom(FootHeight, left: 24, right: 24, y: 46 + TabBarHeight);
        var listed = List(sheet);

        // The buttons to create a guild and to go back have the same place and size. The view
        // shows only one of them at a time.
        return root.Add(new GuildListScreenView
        {
            leaderboardButton = root.IconButton("trophy", Palette.Slate, iconSize: 44).TopLeft(69, 69, x: 17, y: 17).AtWindowEdge(),
            createGuildButton = footer.ActionButton("Guilds.CreateGuild", Palette.Green, textSize: 30).Right(430, 80),
            cancelSearchButton = footer.ActionButton("General.Back", Palette.Slate, textSize: 30).Right(430, 80),
            currencyPanel = root.CurrencyPanel(right: [TopPanelCurrency.GuildShopCurrency, TopPanelCurrency.Diamond]),
        });

        GuildsList List(ISceneElement parent)
        {
            var (search, filters) = (parent.Child("Search").Top(InnerWidth, 70, y: 34), parent.Child("Filters").Top(InnerWidth, 62, y: 114));
            // The bottom is 46 + 160 + 92 + 6 = 304. The footer ends at 298, which leaves a gap of
            // 6.
            var field = parent.SunkField().Fill(sides: 24, top: 186, bottom: 46 + TabBarHeight + FootHeight + 6);
            var error = field.EmptyState("cloud", "General.CheckConnection").Hidden();
            // The filters list the enum values in order after the option for all. GuildsList turns
            // an option back into a value by its index, so options must not be sorted or left out.
            return field.Object.Add(new GuildsList
            {
                searchInput = search.WritingField("Guilds.SearchHint", limit: 30).Left(564, 70),
                searchButton = search.IconButton("search", Palette.Blue, iconSize: 42).Right(76, 70),
                cancelSearchButton = search.IconButton("close", Palette.Slate, iconSize: 30).Right(54, 50, x: -97, y: 1),
                filters = filters,
                joinTypeFilter = Filter("Guilds.Filters.Types", "Guilds.Filters.AllTypes",
                    Enum.GetValues<GuildJoinType>().Select(type => type.ToDisplayString()!)).Left(318, 62),
                difficultyFilter = Filter("Guilds.Filters.Difficulties", "Guilds.Filters.AllDifficulties",
                    Enum.GetValues<GuildBossDifficulty>().Select(bossDifficulty => bossDifficulty.Translate())).Right(318, 62),
                list = field.SmartScroll(spacing: 10, new TemplateInstantiator<Component>(GuildListItem.Build)).Fill(sides: 0, ends: 5),
                loadingIndicator = field.Spinner(90).Object,
                errorRetry = error,
                retryButton = error.ActionButton("General.Retry", Palette.Blue, textSize: 27).Bottom(240, 72, y: -76),
                emptyState = field.EmptyState("guild", "Guilds.NothingFound").Hidden(),
                moreButton = footer.IconButton("auto", Palette.Blue, iconSize: 50).Left(100, 80),
            });

            DropDown Filter(string caption, string all, IEnumerable<string> options)
            {
                // The option for all comes first and gets index 0, which GuildsList reads as no
                // filter.
                var filter = filters.DropDown([all.Translate().InCapitals(), .. options]);
                filter.Caption = caption.Translate().InCapitals();
                return filter;
            }
        }
    }
}
