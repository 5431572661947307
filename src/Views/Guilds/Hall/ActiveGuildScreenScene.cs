/*
 * Builds the guild screen: the hall with its two figures and sign, a row of round buttons at the
 * top left and a sheet below for the tabs. The parts are handed to ActiveGuildScreenView, which
 * adds the tabs and pages to the sheet and content and attaches the clicks. Nothing here depends
 * on the player's guild, so the title starts empty.
 */
using Engine;
using Engine.Building;
using Engine.Layout;
using Engine.Typography;
using Game.Art;
using Game.Bars;
using Game.Chat;
using Game.Currencies;
using Game.Kit;
using Game.Screens.Tooltips;
using Game.Widgets.Badges;

namespace Game.Guilds.Hall;

public static class ActiveGuildScreenScene
{
    /// <summary>
    /// Links the builder below with ActiveGuildScreenUIController, which passes the same name to
    /// its base class.
    /// </summary>
    public const string Name = "ActiveGuildScreenScene";

    /// The height by which lists without a background extend below the page of the guild screen, so that they don't end in the middle of the background.
    public const float ListOverhang = 60;

    /// <summary>
    /// TabBarHeight is kept free below the pages: with the sheet's 46 the content ends 46 + 160 =
    /// 206 above the sheet's lower edge.
    /// </summary>
    const float TabBarHeight = 160, GuardHeight = 160;

    [SceneBuilder(Name)]
    public static ActiveGuildScreenView Build(SceneObject root)
    {
        var hall = root.GuildHall();
        hall.ForegroundAnchor.Child("Guard").Top(0, 0, x: -228, y: -94).Actor("brom", GuardHeight);
        hall.ForegroundAnchor.Child("Healer").Top(0, 0, x: 234, y: -94).Mirrored().Actor("elowen", GuardHeight);
        var name = hall.Sign.BigTitle("", size: 93, arch: 8).Top(600, 140, y: -196);
        var buttons = root.Child("Buttons").Add(new Row { Spacing = 11, Align = Align.Start }).TopLeft(240, 69, x: 17, y: 17).AtWindowEdge();
        // Reaches 46 below its parent. The content's bottom margin includes the same 46, so change
        // both together.
        var sheet = hall.Lower.Frame().BlockTouches().FullHeight(699, bottom: -46);

        var chat = Button("chat", Palette.Blue, "QuickGo.GuildChat");
        chat.Object.Add(new UnreadGuildMessagesBadge { badge = chat.Badges() });

        return root.Add(new ActiveGuildScreenView
        {
            title = name.Add(new GuildHeaderView { banners = hall.Banners }),
            sheet = sheet,
            content = sheet.Child("Content").Fill(sides: 24, top: 24, bottom: 46 + TabBarHeight),
            chatButton = chat,
            leaderboardButton = Button("trophy", Palette.Slate, "Guilds.Leaderboard.Title"),
            searchForGuildButton = Button("search", Palette.Slate, "Guilds.SearchGuild"),
            currencyPanel = root.CurrencyPanel(right: [TopPanelCurrency.GuildShopCurrency, TopPanelCurrency.Diamond]),
        });

        // Adds to the row on each call, so the order of the calls is the order of creation: chat,
        // leaderboard, search.
        ActionButton Button(string icon, RgbColor rgbColor, string text) => buttons.IconButton(icon, rgbColor, iconSize: 44).Center(69, 69).Named(text);
    }
}
