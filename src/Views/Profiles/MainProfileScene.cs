/*
 * Builds the player's profile: an avatar and a sheet with four tabs, each with its page. Build
 * creates the frame, then Account, Settings, More and Help each fill one page and return the
 * component that holds its controls. More and Account are built first, because the two prompts
 * need their buttons; the views array alone decides which tab shows which page. The small methods,
 * such as Row, Stat and Info, create pieces that the pages share. Texts that depend on the player
 * start empty.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Layout;
using Engine.Typography;
using Game.Art;
using Game.CloudSaves;
using Game.Heroes.Displays;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Rewards;
using Game.Settings;
using Game.Support;
using Game.Widgets.Badges;
using static Game.Notifications.IDeviceNotificationsHelper;

namespace Game.Profiles;

public static class MainProfileScene
{
    public const string Name = "MainProfileScene";
    /// <summary>
    /// In wide windows the sheet and the space beside it take 672 + 76 = 748 of 1064. That leaves
    /// 316 on the left for the avatar, which is 282 wide.
    /// </summary>
    const float InnerWidth = 612, SheetWidth = 672, SheetHeight = 975, Height = 1369, BesideSheet = 76, WideWidth = 1064, WideHeight = 1060;

    [SceneBuilder(Name)]
    public static MainProfileView Build(SceneObject root)
    {
        var backdrop = root.BlurBehind().Touchable();
        var place = root.Child("Room").Fill(sides: 0, ends: 10).FromEdgeToEdge().Child("Place").Shrinks();
        var body = place.Child("Profile").Fill().Pops();
        var glow = body.Paint(new Glow(0xFFF3C0, .6f)).Center(560, 560);
        var shield = body.PlayerAvatar(AvatarShapeKind.Shield, width: 282);
        var (sheet, tabs) = body.Sheet("profile.tab.me", "profile.tab.settings", "profile.tab.more", "profile.tab.help");
        var close = body.CloseButton();
        place.Add(new WideWindowObserver { Changed = Arrange });
        SceneObject Page(string name) => sheet.Child(name).Fill();
        var more = More(Page("More"));
        // The badge belongs to the first tab, so the index 0 must change if the account's tab is
        // moved. The avatar is passed along because it is outside the page, though the account's
        // component uses it.
        var account = Account(Page("Account"), shield, tabs.Object.Children[0].Badges());
        // Both prompts share this one input box. It stays hidden until one of them shows it, so a
        // prompt must set its own texts and callbacks first, as NamePrompt does with Init.
        var input = CharacterInputBoxScene.Build(root.Child("Input").Hidden());
        root.Add(new PromoCodePrompt { button = more.promoCodeButton, inputDialog = input });
        root.Add(new NamePrompt { button = account.changeNameButton, inputDialog = input });
        // The views must be in the order of the tab names given to Sheet above and of
        // MainProfileView.TabTypes, since the number of the chosen tab is used as the index of the
        // page to show.
        return root.Add(new MainProfileView
        {
            background = backdrop,
            closeButton = close,
            tabs = tabs,
            views = [account, Settings(Page("Settings")), more, Help(Page("Help"))],
        });

        // The avatar is above the panel or, in wide windows, beside it, which leaves more height for the panel.
        void Arrange(bool isWide)
        {
            // Each call sets all five places for the given shape of the window, so nothing is left
            // over from the other shape when the window changes.
            place.Center(isWide ? WideWidth : SheetWidth, isWide ? WideHeight : Height);
            sheet.BottomRight(SheetWidth, SheetHeight, x: isWide ? -BesideSheet : 0);
            // The wide sheet stands at the bottom of the place and so begins 1060 - 975 = 85 below
            // its top. The button is put at that height.
            close.TopRight(x: 0, y: isWide ? WideHeight - SheetHeight : 8);
            shield.Place(isWide ? new(0, .5f) : new(.5f, 1), width: null, height: null, x: 0, y: 0);
            // The glow is 560 wide, so a left edge at -139 puts its middle at 141, which is the
            // middle of the avatar with its width of 282.
            glow.Place(isWide ? new(0, .5f) : new(.5f, 1), width: null, height: null, x: isWide ? -139 : 0, y: isWide ? 0 : 120);
        }
    }

    /// <summary>
    /// Fills the account's page. The pencil and the level are attached to the avatar, not to the
    /// page, so they aren't hidden with the page when another tab is chosen.
    /// </summary>
    static ProfileAccountTabView Account(SceneObject page, PlayerAvatarCell shield, PanelNotificationController tabBadge)
    {
        // The row is as wide as its content, so the pencil stays right beside the name, however
        // long that is.
        var name = page.Child("Name").Top(620, 80, y: 34).Child("Words").Add(new Row { Spacing = 16, FitsContent = true }).Center(0, 1).Shrinks();
        // Holds three lines of two plates: 3 * 93 and two gaps of 12 make 303, with 18 above and
        // 16 below.
        var stats = page.SunkField().Top(InnerWidth + 12, 337, y: 224);
        page.Icon("xp-player", 72).TopLeft(x: 34, y: 126);
        page.CloudRow().Top(InnerWidth + 4, CloudConnectionButtonElements.RowHeight, y: 705);
        Info(page);
        return page.Add(new ProfileAccountTabView
        {
            avatarCell = shield,
            tabBadge = tabBadge,
            editAvatarButton = Pencil(shield, "EditAvatar", Palette.Blue, size: 66).BottomRight(x: -2, y: 22),
            levelTag = shield.Tag("", Palette.Purple).BottomLeft(x: 0, y: 26),
            playerName = name.Text("", TextStyles.Title(58) with { Color = Palette.Reading, OutlineWidth = 0, Drop = 0 }),
            changeNameButton = Pencil(name, "EditName", Palette.Slate, size: 50),
            prestigeView = ProfilePrestigeView.Build(page).Top(InnerWidth + 4, ProfilePrestigeView.Height, y: 575),
            experience = page.ExperienceSlider(textSize: 26).TopLeft(350, 45, x: 119, y: 140),
            playerLevelRewardsButton = page.ActionButton("profile.account.prizes", Palette.Green, textSize: 28).TopRight(156, 69, x: -32, y: 128),
            playerLevel = Stat(stats, index: 0, "xp-player", "General.Level"),
            playerPower = Stat(stats, index: 1, "attack", "General.Power"),
            heroes = Stat(stats, index: 2, "army", "GetMore.HeroesTitle"),
            dragons = Stat(stats, index: 3, "dragon-egg-featured", "Faction.Dragons"),
            guild = Stat(stats, index: 4, "guild", "Chat.Guild").Wrapped().AutoSize(15),
            arenaTier = Stat(stats, index: 5, "trophy", "Playmode.Arena"),
        });
    }

    /// <summary>
    /// Creates a button with a pencil whose icon takes 60% of its size, such as 30 of 50. It is
    /// centered at first; the caller may place it elsewhere, as is done for the avatar.
    /// </summary>
    static ActionButton Pencil(ISceneElement parent, string name, RgbColor rgbColor, float size)
    {
        var button = parent.IconButton("edit", rgbColor, iconSize: size * .6f).Center(size, size);
        button.Object.Name = name;
        return button;
    }

    static Label Stat(ISceneElement field, int index, string icon, string name)
    {
        var plate = field.ListRow(height: 93).TopLeft(291, 93, x: 15 + index % 2 * 303, y: 18 + index / 2 * 105);
        plate.Icon(icon, 69).Left(x: 12, y: 2);
        plate.Text(name, TextStyles.Quiet(22)).Aligned(Align.Start).AutoSize(20).Left(190, 30, x: 93, y: 19);
        return plate.Text("", TextStyles.Strong(33)).Aligned(Align.Start).AutoSize(18).Left(190, 42, x: 93, y: -14);
    }

    static ProfileSettingsView Settings(SceneObject page)
    {
        var rows = page.Viewport().FullHeight(InnerWidth + 20, top: 40, bottom: 22).Column(spacing: 10, ends: 8).Scrolls();
        var canRing = !OperatingSystem.IsWindows();                // Windows only shows notifications of installed programs
        page.Add(new SoundSwitches
        {
            musicToggle = Row(rows, "music", "profile.settings.music").Switch().Right(x: -24, y: 2),
            soundsToggle = Row(rows, "sound", "profile.settings.sounds").Switch().Right(x: -24, y: 2),
        });
        // Each call of Row adds its row to the column at once, so the order of these initializers
        // is the order on the screen: moving one moves its row. Without notifications there are no
        // reminder rows, and their text is null.
        var view = new ProfileSettingsView
        {
            screenToggle = Row(rows, "screen", "profile.settings.fullScreen").Switch().Right(x: -24, y: 2),
            chatToggle = Row(rows, "chat", "profile.settings.chatPreview").Switch().Right(x: -24, y: 2),
            choices =
            [
                (PlayerSettings.DefaultChat, ["profile.settings.lastChat", "Chat.World", "Chat.Guild"],
                    Choice(Row(rows, "chat", "profile.settings.defaultChat"))),
                (PlayerSettings.FrameRate, null, Choice(Row(rows, "film", "profile.settings.frameRate"))),
                (PlayerSettings.Walkers, null, Choice(Row(rows, "people", "profile.settings.walkers"))),
            ],
            languageButton = Choice(Row(rows, "globe", "General.Language")),
            remindersText = canRing ? rows.Text("", TextStyles.Quiet(23)).Wrapped().AutoSize(16).Top(InnerWidth - 30, 74) : null,
            reminderToggles = !canRing ? [] :
            [
                Reminder(NOTIF_CONSTRUCTION, "hammers", "construction"),
                Reminder(NOTIF_ENERGY, "energy", "energy"),
                Reminder(NOTIF_HEROES_TRAINING, "tome", "training"),
                Reminder(NOTIF_DAILY_REWARDS, "gift", "rewards"),
                Reminder(NOTIF_EVENT_UPDATES, "calendar", "events"),
                Reminder(NOTIF_ARENAS, "trophy", "arena"),
                Reminder(NOTIF_XP_BOOST_ENDS, "xp-boost", "boost"),
                Reminder(NOTIF_QUEST_PROGRESS, "home", "quests"),
            ],
        };
        // Added after the view's rows, so that this note ends the list.
        rows.Text("profile.settings.simulated", TextStyles.Quiet(23)).Wrapped().AutoSize(16).Top(InnerWidth - 30, 74);
        return page.Add(view);

        (string, Toggle) Reminder(string key, string icon, string name) => (key, Row(rows, icon, $"profile.reminders.{name}").Switch().Right(x: -24, y: 2));
    }

    /// <summary>
    /// Creates a row with an icon and a name, and returns it so that the caller can add a control
    /// on the right. The name ends at 96 + 290 = 386, which leaves 226 of 612 for the control; the
    /// button of Choice needs 216 with its margin.
    /// </summary>
    static SceneObject Row(ISceneElement rows, string icon, string name)
    {
        var row = rows.ListRow(height: 104).Top(InnerWidth, 104);
        row.Icon(icon, 64).Left(x: 16, y: 2);
        row.Text(name, TextStyles.Strong(28)).Aligned(Align.Start).Wrapped().AutoSize(20).Left(290, 84, x: 96, y: 2);
        return row.Object;
    }

    static ActionButton Choice(SceneObject row) => row.ActionButton("", Palette.Blue, textSize: 27).Right(200, 69, x: -16, y: 2);

    static ProfileMoreTabView More(SceneObject page)
    {
        var buttons = page.Column(spacing: 12).Top(InnerWidth, 0, y: 44);
        // Holds two buttons of 300 side by side, with 12 between them. It is created before the
        // wide buttons because the initializer below needs it as a parent.
        var pages = buttons.Child("Pages").Top(InnerWidth, 80);
        // The button that deletes the account is outside the column, at a fixed height of 132. It
        // thus stays 18 above the text of Info, which ends at 38 + 76 = 114.
        var view = page.Add(new ProfileMoreTabView
        {
            promoCodeButton = CreateWideButton(buttons, "profile.promoCode", Palette.Green, "gift"),
            rateUsButton = CreateWideButton(buttons, "profile.more.rate", Palette.Blue, "star"),
            dailyGiftsButton = CreateWideButton(buttons, "profile.more.dailyGifts", Palette.Purple, "calendar"),
            communityButton = CreateWideButton(buttons, "profile.more.community", Palette.Blue, "chat", height: 80),
            wikiButton = CreateWideButton(buttons, "profile.more.wiki", Palette.Blue, "help", height: 80),
            containedPrivacySettingsButton = CreateWideButton(buttons, "profile.more.adChoices", Palette.Slate, "gear"),
            termsOfUseButton = pages.ActionButton("General.TermsOfService", Palette.Slate, textSize: 25).Left(300, 80),
            privacyPolicyButton = pages.ActionButton("General.PrivacyPolicy", Palette.Slate, textSize: 25).Right(300, 80),
            deleteAccountButton = page.ActionButton("profile.deleteAccount", Palette.Red, textSize: 25, "trash").Bottom(380, 69, y: 132),
        });
        // Moves the two page buttons to the end of the column, below the wide buttons that were
        // added after them.
        pages.Index = int.MaxValue;
        Info(page);
        return view;
    }

    static ProfileSupportTabView Help(SceneObject page)
    {
        page.Text("profile.help.hint", TextStyles.Body(26)).Wrapped().AutoSize(20).Top(InnerWidth - 30, 78, y: 34);
        var buttons = page.Column(spacing: 9).Top(InnerWidth, 0, y: 118);
        Info(page);
        return page.Add(new ProfileSupportTabView
        {
            supportButtons =
            [
                Topic("progress", "cloud", "Lost progress", SupportLogTopic.Quests),
                Topic("quests", "quests", "Quests", SupportLogTopic.Quests),
                Topic("events", "trophy", "Events", SupportLogTopic.LiveEvents, SupportLogTopic.Quests),
                Topic("ads", "puppets", "Rewards for ads", SupportLogTopic.Ads),
                Topic("other", "mail", "Other", SupportLogTopic.LiveEvents, SupportLogTopic.Quests, SupportLogTopic.Ads),
            ],
        });

        // The name completes the key of the button's text, while the title is passed on as it is,
        // together with the logs that belong to the topic. The button joins the column at once, so
        // the array's order is the order on the screen.
        ProfileSupportTabView.SupportButtonInfo Topic(string name, string icon, string title, params SupportLogTopic[] logs) =>
            new(CreateWideButton(buttons, $"profile.help.{name}", Palette.Blue, icon, height: 82), title, logs);
    }

    static ActionButton CreateWideButton(ISceneElement column, string text, RgbColor rgbColor, string icon, float height = 88)
        => column.ActionButton(text, rgbColor, textSize: 30, icon).Top(InnerWidth, height);

    /// <summary>
    /// Adds the support text at the bottom of a page, with the whole area as its button. The
    /// settings go without it, as their list reaches down to 22 above the bottom and would overlap
    /// it.
    /// </summary>
    static void Info(SceneObject page)
    {
        var area = page.Child("UserId").Add(new TouchArea()).Bottom(InnerWidth, 76, y: 38);
        area.Object.Add(new SupportInfoText { infoText = area.Text("", TextStyles.Quiet(21)).Fill(), infoTextButton = area.Clickable() });
    }
}
