using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Art;
using Game.Bars;
using Game.Chat;
using Game.Currencies;
using Game.Kit;
using Game.Widgets.Badges;

namespace Game.Guilds.Hall;

public static class ActiveGuildScreenScene
{
    public const string Name = "ActiveGuildScreenScene";

    /// Of the window; the rest shows the hall.
    const float SheetShare = .585f;
    const float WallHeight = 130;

    [Scene(Name)]
    public static ActiveGuildScreenView Build(SceneObject root)
    {
        root.Fill();
        root.Landscape("guild").Solid();
        var page = root.Child("Page").Tall(720);
        var lower = page.Child("Lower").HeightShare(0, SheetShare);
        var name = lower.BigTitle("", size: 93, arch: 8).Top(600, 140, y: -190);
        var sheet = lower.Frame().Solid().Tall(699, bottom: -46);

        var chat = page.IconButton("chat", Palette.Blue, iconSize: 44).TopLeft(69, 69, x: 17, y: 17);
        chat.Object.Add(new UnreadGuildMessages { badge = chat.Badges() });

        return root.Add(new ActiveGuildScreenView
        {
            title = name.Add(new GuildTitle { letters = [.. name.GetAll<ArchedLabel>(includeInactive: true)] }),
            sheet = sheet,
            content = sheet.Child("Content").Tall(651, top: 24, bottom: 46 + WallHeight),
            chatButton = chat,
            leaderboardButton = page.IconButton("trophy", Palette.Slate, iconSize: 44).TopLeft(69, 69, x: 97, y: 17),
            searchForGuildButton = page.IconButton("search", Palette.Slate, iconSize: 44).TopLeft(69, 69, x: 177, y: 17),
            purse = root.Purse(right: [TopPanelCurrency.GuildShopCurrency, TopPanelCurrency.Diamond]),
        });
    }
}
