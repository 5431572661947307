/*
 * Tests how popups open, close and answer, on a running game with a new player at home. Open puts
 * a simple popup straight into the game's scene, while Build creates a real screen in a scene with
 * services of its own. Callbacks, analytics and the notification helper write into one list, told,
 * in the order they happen, so a single string shows both what was called and in which order. The
 * stack count then shows what is still open.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Game.Analytics;
using Game.AppRating;
using Game.Notifications;
using Game.Players;
using Game.Players.Messages;
using Game.Saves;
using Game.Screens;
using Game.Screens.Dialogs;
using Game.Spare;
using Game.StaticData;
using Game.Tutorials;
using Infrastructure.Clocks;
using Infrastructure.Signals;
using Tests.Analytics;
using Tests.Infrastructure;
using Xunit;

namespace Tests.Screens;

public class PopupTests
{
    readonly PlayedGame game = new();
    readonly List<string> told = [];
    readonly IPlayer player;

    public PopupTests() => player = game.PlayerAtHome();

    /// <summary>
    /// Leaves out the events of opening screens, which would otherwise stand between the answers.
    /// </summary>
    string Told => string.Join(' ', told.Where(word => !word.StartsWith("ScreenOpen")));

    /// <summary>
    /// The third value is what the callbacks tell, the last how many screens stay open. Back closes
    /// the firm popup although a tap doesn't, and without telling onDismiss; a refused question
    /// stops both. In the child row only the parent hears of the dismissal, and one screen remains.
    /// </summary>
    [Theory]
    [InlineData("plain", "tap", "dismissed", 0)]
    [InlineData("firm", "tap", "", 1)]
    [InlineData("firm", "back", "", 0)]
    [InlineData("asks yes", "tap", "dismissed", 0)]
    [InlineData("asks no", "tap", "", 1)]
    [InlineData("asks no", "back", "", 1)]
    [InlineData("alert", "tap", "", 1)]                           // the alert closes
    [InlineData("firm alert", "tap", "", 2)]
    [InlineData("firm alert", "close", "", 0)]                    // and closes together with it
    [InlineData("child", "tap", "parent", 1)]
    public void A_modal_popup_leaves_through_the_stack(string kind, string touch, string expected, int open)
    {
        var parent = kind == "child" ? Open(new Popup { background = new() }) : null;
        // Only the child row has a parent; in the others nothing is subscribed.
        parent?.onDismiss += _ => told.Add("parent");
        // Only "firm" forbids the dismissal by tap. The firm alert lies on a popup that would
        // allow it, so there it is the alert that holds.
        var popup = Open(new Popup { background = new(), allowDismiss = kind != "firm", dismissParent = true, modalPopupParentPopup = parent });
        popup.onDismiss += _ => told.Add("dismissed");
        if (kind.StartsWith("asks")) popup.askBeforeDismiss += () => kind == "asks yes";
        if (kind == "alert") popup.DefaultCharacterAlertDialog("Hello");
        if (kind == "firm alert") popup.SetAlertDialog(CharacterAlertDialog.LoadSomethingWentWrongDialog());
        if (touch == "back") game.Back();
        else if (touch == "close") popup.Close();
        else popup.background.Click();
        Assert.Equal((expected, open), (Told, game.Stack.ScreenCount));
        Assert.Empty(game.Host.Errors);
    }

    /// <summary>
    /// The two markers on children switch off just their own object, while one that is given a
    /// screen closes that whole screen.
    /// </summary>
    [Fact]
    public void What_is_not_ready_for_players_is_never_seen()
    {
        var popup = Open(new Popup { background = new() });
        var (page, button) = (popup.Object.Child("Page"), popup.Object.Child("Button"));
        button.Add(new HideIfProd());
        button.Parent!.Child("Later").Add(new HideWithFeatureFlag());
        // The popup has other children, so only the three names of interest are compared.
        Assert.Equal("Page", string.Join(' ', popup.Object.Children.Where(child => child.ActiveSelf && child.Name != "").Select(child => child.Name).Intersect(["Page", "Button", "Later"])));
        page.Add(new HideIfProd { screen = popup });
        // The page must be invisible at once, because the screen itself closes only in the
        // following frames.
        Assert.Equal(0, page.Get<Group>()!.Alpha);
        game.Host.Run(seconds: .1);
        Assert.Equal(0, game.Stack.ScreenCount);
    }

    [Fact]
    public void A_builders_panel_stands_in_its_scenes_only()
    {
        // The panel doesn't follow the scenes by itself here; ActivateIfNeeded has to be called
        // again after the scene has come.
        var (scenes, panel) = (game.Kingdom.Get<Scenes>(), game.Host.Scene.Root.Child("Panel").Add(new InternalBasePanel { sceneNames = [AskForRatingScene.Name] }));
        panel.ActivateIfNeeded();
        Assert.False(panel.Object.ActiveSelf);
        scenes.Load(AskForRatingScene.Name);
        // Load only starts the loading, so the scene must be waited for.
        game.Until(() => scenes.Find(AskForRatingScene.Name) is not null, "the scene");
        panel.ActivateIfNeeded();
        Assert.True(panel.Object.ActiveSelf);
    }

    [Fact]
    public void Each_tab_shows_its_panel_and_is_found_again()
    {
        // Toggles and panels belong together by their index, so both lists need the same length
        // and order.
        var (root, group) = (new SceneObject("Book"), new ToggleGroup());
        var book = root.Add(new Book
        {
            background = new(),
            allToggles = [.. Enumerable.Range(0, 3).Select(_ => root.Child("Tab").Add(new Toggle { Group = group }))],
            contentPanels = [.. Enumerable.Range(0, 3).Select(_ => root.Child("Panel").Add(new Panel()))],
        });
        game.Host.Scene.Root.Add(root);
        // Chooses the first tab before the book is shown and without notice to listeners; Show
        // then has to open its panel.
        book.allToggles[0].SetQuietly(true);
        book.Show();
        Assert.Equal([true, false, false], book.contentPanels.Select(panel => panel.IsOn && panel.IsFocused));
        book.allToggles[2].Turn();
        Assert.Equal([false, false, true], book.contentPanels.Select(panel => panel.IsOn));
        var state = book.SaveState();
        // The state was saved on index 2. Moving to index 1 before closing makes sure that the
        // saved state, and not the last tab, decides what opens again.
        book.SelectTabIndex(1);
        book.Close();
        book.Show(state);
        Assert.Equal([false, false, true], book.contentPanels.Select(panel => panel.IsOn));
        Assert.Empty(game.Host.Errors);
    }

    /// <summary>
    /// Ask gives null when no question is needed, and Finish then runs at once. The purse goes from
    /// 25 to 15 to 5, and the last attempt at 10 diamonds falls 5 short.
    /// </summary>
    [Fact]
    public void A_question_that_was_silenced_is_a_yes_until_midnight()
    {
        var clock = new FixedClock { Now = new(2026, 5, 4, 15, 0, 0) };
        IConfirmationDialogHelper helper = new ConfirmationDialogHelper(clock, game.Kingdom.Get<ILocalPlayerProvider>());
        // Sets the purse to exactly 25, whatever a new player starts with.
        player.AddDiamonds(25 - (int)player.diamonds);
        CharacterAlertDialog? Ask()
            => helper.LoadSkippableDiamondsConfirmationDialog(10, "Finish?", "mill", Finish, onDialogDismissed: () => told.Add("over"));
        void Finish() => told.Add(player.SpendDiamonds(10, "test") ? "yes" : "unpaid");

        var first = Ask()!;
        first.checkboxToggle.Turn();
        // Checked and unchecked again: closing this dialog must silence nothing, so the second Ask
        // still gives one.
        first.checkboxToggle.Turn();
        game.Back();
        var second = Ask()!;
        second.checkboxToggle.Turn();
        second.DiamondsButton.Click();
        // The last second of the day in which the question was silenced.
        clock.Now = new(2026, 5, 4, 23, 59, 59);
        Assert.Null(Ask());
        Assert.Null(helper.LoadSkippableUpdatableDiamondsConfirmationDialog(() => 0, "Finish?", "mill", () => told.Add("free")));
        // Silenced but too expensive: Finish isn't called, so no "unpaid" is told, only "over",
        // and the dialog about the missing diamonds opens.
        Assert.Null(Ask());
        Assert.Equal(("over yes over yes over free over", 5), (Told, player.diamonds));
        Assert.Equal("You are 5 diamonds short.", game.Shown<CharacterAlertDialog>()!.DialogText.Text);
        Assert.False(helper.ShouldSkipConfirmation("forge"));
        // A time stamp 30 days ahead doesn't silence a question either; it has to be of the
        // current day.
        player.data.SkippableConfirmationTimestamps["forge"] = clock.Now.AddDays(30).toTimestamp();
        Assert.False(helper.ShouldSkipConfirmation("forge"));
        // One second later it is midnight, and the silence is over.
        clock.Now += TimeSpan.FromSeconds(1);
        Assert.NotNull(Ask());
    }

    [Fact]
    public void Only_the_button_stops_a_job()
    {
        var helper = game.Kingdom.Get<IConfirmationDialogHelper>();
        // Tapping beside the dialog is neither skip nor stop, so a job can't be lost by a stray
        // touch.
        helper.LoadSkipOrStopDialog(() => 5, "Finish?", () => told.Add("skip"), () => told.Add("stop")).BackgroundTapped();
        Assert.Empty(told);
        helper.LoadSkipOrStopDialog(() => 5, "Finish?", () => told.Add("skip"), () => told.Add("stop")).RejectButton.Click();
        Assert.Equal("stop", Told);
    }

    /// <summary>
    /// Four and five stars lead to the store; fewer lead to a question, whose yes opens the survey.
    /// Closing or going back records a response without a rating.
    /// </summary>
    [Theory]
    [InlineData("5", "AskToRateResponse Rating=5", "/store")]
    [InlineData("4", "AskToRateResponse Rating=4", "/store")]
    [InlineData("3 yes", "AskToRateResponse Rating=3 AskToShareFeedback Response=True", "/survey?player=a%26b")]
    [InlineData("1 no", "AskToRateResponse Rating=1 AskToShareFeedback Response=False", null)]
    [InlineData("close", "AskToRateResponse", null)]
    [InlineData("back", "AskToRateResponse", null)]
    public void A_rating_leads_to_the_store_or_to_a_question(string touches, string expected, string? opened)
    {
        // The ampersand must reach the survey as %26, or it would cut the player's id in two
        // within the query.
        player.UserId = "a&b";
        var popup = Build(AskForRatingScene.Build);
        popup.StoreUrl = "https://thornvale.example/store";
        foreach (var touch in touches.Split(' '))
        {
            // A screen needs a moment to open before it can be touched; for "3 yes" the question
            // appears only after the star.
            game.Host.Run(seconds: .3);
            if (touch == "back") game.Back();
            else game.Click(touch switch
            {
                "close" => popup.closeButton!,
                "yes" => game.Shown<CharacterAlertDialog>()!.AcceptButton,
                "no" => game.Shown<CharacterAlertDialog>()!.RejectButton,
                _ => popup.starReviewButtons[int.Parse(touch) - 1],
            });
        }
        // Opened stays null when no page was opened, so the expected null means just that.
        Assert.Equal((expected, opened, true), (Told, game.Host.Desktop.Opened?.PathAndQuery, game.Stack.IsEmpty));
    }

    /// <summary>
    /// Too low a level, then the level from the configuration, then the same level again: only the
    /// second return may bring up the question.
    /// </summary>
    [Fact]
    public void A_player_who_has_come_far_is_asked_once_when_he_comes_home()
    {
        Assert.False(ComeHome());
        player.data.level = game.Kingdom.Get<GameConfiguration>().playerLevelToAskForRating;
        Assert.True(ComeHome());
        game.Back();
        Assert.False(ComeHome());

        bool ComeHome()
        {
            game.Pass(TimeSpan.FromMinutes(1));                   // nothing opens before
            // An alert that opens and closes again leaves the player at home, where the question
            // may then appear within the second that follows.
            CharacterAlertDialog.LoadOkDialog("Hello").Close();
            game.Host.Run(seconds: 1);
            return game.Stack.TopScreen is AskForRatingPopup;
        }
    }

    /// <summary>
    /// Each case tells "periodically", even when the player was asked before. Only a yes goes on to
    /// ask for the permission, and a popup for someone already asked closes without a touch.
    /// </summary>
    [Theory]
    [InlineData(false, true, "periodically AskPushDialog Accepted=True asked")]
    [InlineData(false, false, "periodically AskPushDialog Accepted=False")]
    [InlineData(true, null, "periodically")]
    public void Reminders_are_offered_to_who_was_never_asked(bool wasAsked, bool? answer, string expected)
    {
        var popup = Build(AskForPushPermissionsScene.Build, wasAsked);
        // Null means that nobody answers.
        if (answer is { } isYes) (isYes ? popup.approveButton : popup.laterButton).Click();
        Assert.Equal((expected, true, false), (Told, game.Stack.IsEmpty, popup.IsOn));
        Assert.Empty(game.Host.Errors);
    }

    [Fact]
    public void A_full_disk_is_told_once_and_a_restart_cannot_be_escaped()
    {
        var signals = game.Kingdom.Get<IProjectContextSignalBus>();
        var full = new IOException("No space left on device", 28);
        // The null between the two errors is a save that went well. The second error still must
        // not bring a second dialog.
        foreach (var refusal in new[] { full, null, full }) signals.Fire(new SavingTroubleSignal(refusal));
        Assert.Equal("No space left", game.Shown<CharacterAlertDialog>()!.DialogTitle.Text);
        game.Back();
        signals.Fire(new ClientRestartRequiredSignal());
        // The dialog about the restart has to be there still after the kingdom was loaded anew.
        game.ReopenKingdom();
        Assert.Equal("Restart needed", game.Shown<CharacterAlertDialog>()!.DialogTitle.Text);
    }

    /// <summary>
    /// The signal comes while a tutorial is awaited on a tutorial screen. It must be kept and not
    /// dropped, so that the dialog opens once the waiting ends.
    /// </summary>
    [Fact]
    public void A_restart_is_told_after_the_lesson_that_lets_no_dialog_open()
    {
        var tutorials = game.Kingdom.Get<TutorialService>();
        Open(new Taught { background = new() });
        tutorials.SetIsWaitingForNextTutorial(true);
        game.Kingdom.Get<IProjectContextSignalBus>().Fire(new ClientRestartRequiredSignal());
        tutorials.SetIsWaitingForNextTutorial(false);
        game.Host.Run(seconds: .1);
        Assert.Equal("Restart needed", game.Shown<CharacterAlertDialog>()?.DialogTitle.Text);
    }

    /// <summary>
    /// The caller must have set the background, since it is added here. It goes in before the
    /// popup, and all is in the scene before Show.
    /// </summary>
    T Open<T>(T popup) where T : ModalPopup
    {
        var root = new SceneObject("Popup");
        root.Add(popup.background);
        root.Add(popup);
        game.Host.Scene.Root.Add(root);
        popup.Show();
        return popup;
    }

    /// Builds a screen in a scene whose services check whether they are used.
    T Build<T>(Func<SceneObject, T> build, bool wasAsked = false) where T : PresentableScreen
    {
        // The scene has its own services on top of the kingdom's, so the two listeners bound here
        // don't replace anything in the shared game.
        var scene = new Scene("Popup", game.Host.Scene.Loop, game.Host.Scene.Pictures) { Services = new("Popup", game.Kingdom) };
        scene.Services.BindInstance<IAnalyticsManager>(new HeardAnalytics(told));
        scene.Services.BindInstance<IDeviceNotificationsHelper>(new Listener(told, wasAsked));
        game.Host.Scene.Root.Add(scene.Root.Fill());
        // Comes after the bindings, because the screen gets its services when it is created.
        var popup = new TemplateInstantiator<T>(root => build(root.Fill())).Create(scene.Root);
        popup.Show();
        return popup;
    }

    sealed class Popup : ModalPopup;

    sealed class Taught : ModalPopup
    {
        /// <summary>
        /// Marks the popup as a tutorial screen. The enum is written with its namespace because the
        /// property has the same name.
        /// </summary>
        public override TutorialScreenType? TutorialScreenType => Game.Tutorials.TutorialScreenType.Tavern;
    }

    sealed class Book : TabbedModalPopup;
    sealed class Panel : PresentableScreen;

    /// <summary>
    /// Answers wasAsked to the screen and writes requests into the test's own list, so they stand
    /// in order with the analytics. The notifications themselves do nothing.
    /// </summary>
    sealed class Listener(List<string> told, bool wasAsked) : IDeviceNotificationsHelper
    {
        public bool DidAskUserForNotification => wasAsked;
        public bool ShouldRequestNotificationsPeriodically { set => told.Add(value ? "periodically" : "never"); }
        public void AskUserPermissions(Action? afterApproval, bool forced) => told.Add("asked");
        public void RegisterNotification(string text, long secondsFromNow, string settingsKey, string identifier, string title, bool bypassSettings) { }
        public void ClearNotification(string settingsKey, string identifier) { }
        public void UpdatePlayerGeneralNotification() { }
    }
}
