/*
 * Fills the news dialog from one view model and reacts to its buttons. UpdatePayload only stores
 * the view model; OnEnable then copies its content into the scene through Refresh, so the payload
 * must be set before the object is enabled. Refresh hides the parts that have no content and
 * finally measures the column to size the dialog. The click handlers from OnCreate read the news
 * field when clicked, so they follow a replaced view model.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Battles.Map;
using Game.Heroes.Card;
using Game.Heroes.Lists;
using Game.Kit;
using Game.Rewards;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.Widgets.Backgrounds;
using Game.Widgets.Timers;
using Game.Wording;
using Infrastructure.Clocks;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.News;

/// Shows news when the player is in the kingdom, for example about a season, a live event or a pass. The main button opens the screen for it.
public sealed class NewsAnnouncementDialogView : ModalPopup, IUIControllerView<INewsAnnouncementDialogViewModel>
{
    [Inject] readonly CharacterCardOpener cards = null!;
    [Inject] readonly ITimeProvider clock = null!;

    INewsAnnouncementDialogViewModel news = null!;

    public required SceneObject dialog { get; init; }
    public required PanelBackgroundsLoader topBackground { get; init; }
    public required SpriteGraphic iconImage { get; init; }
    public required SpriteGraphic cornerIcon { get; init; }
    public required SceneObject newcomerPlace { get; init; }
    public required ArchedLabel titleText { get; init; }
    public required TextTimerVisuals timer { get; init; }

    /// The column with everything below the heading of the news dialog.
    public required SceneObject page { get; init; }
    public required Label descriptionText { get; init; }
    public required Label scheduleText { get; init; }
    public required RewardRow rankRewards { get; init; }
    public required RewardRow personalRewards { get; init; }
    public required SceneObject charactersArea { get; init; }
    public required Label charactersTitle { get; init; }
    public required IReadOnlyList<HeroCell> characterCells { get; init; }
    public required Button ctaButton { get; init; }

    /// A row of rewards with a heading, in a dialog with news about an event.
    public sealed record RewardRow(SceneObject Area, Label Title, SpriteGraphic Icon, IReadOnlyList<RewardCell> Cells)
    {
        /// <summary>
        /// Read once at construction, so the built-in heading survives when Refresh overwrites the
        /// label.
        /// </summary>
        public string FixedTitle { get; } = Title.Text;

        public void Show(IReadOnlyList<PlayerReward>? rewards)
        {
            // A null or empty list hides the whole row with its heading and leaves the cells
            // untouched.
            if (Area.SetActiveState(rewards is { Count: > 0 })) Cells.Show(rewards!);
        }
    }

    public void UpdatePayload(INewsAnnouncementDialogViewModel payload) => news = payload;

    public Task PreloadAssets(BattleScenery topScenery) => topBackground.PreloadBackground(topScenery);

    protected override void OnCreate()
    {
        ctaButton.Clicked += () =>
        {
            // Taken before closing, so the action belongs to the clicked news even if the field
            // changes meanwhile. Without an action the button only closes the dialog.
            var navigate = news.OnCtaButtonClicked;
            CloseIfShowing();
            navigate?.Invoke();
        };
        foreach (var cell in characterCells)
            cell.Button.Clicked += () =>
            {
                // A cell without a character ignores the click. The list is limited to characters
                // whose IsDragon matches: with two dragons and three others, a click on a dragon
                // passes two characters.
                if (cell.Character is { } one)
                    cards.Show(one, [.. news.CharactersSection.Characters.Where(other => other.IsDragon == one.IsDragon)], CardViewMode.Tavern);
            };
    }

    protected override void OnEnable()
    {
        Refresh();
        news.ViewEnabled();
    }

    void Refresh()
    {
        topBackground.ShowBackground(news.TopScenery).Forget();
        if (iconImage.Object.SetActiveState(news.IconImageSprite is not null)) iconImage.ShowIcon(news.IconImageSprite!);
        if (cornerIcon.Object.SetActiveState(news.CornerIconSprite is not null)) cornerIcon.ShowIcon(news.CornerIconSprite!);
        // The icon and the newcomer move apart by the same distance, to x = 118 and x = -118.
        // Without a newcomer the 0 also brings back an icon that earlier news had shifted.
        var aside = news.Newcomer is null ? 0 : NewsAnnouncementScene.BesideTheMiddle;
        iconImage.Object.Position = iconImage.Object.Position with { X = aside };
        newcomerPlace.Clear();
        if (news.Newcomer is { } name) newcomerPlace.Figure(name, NewsAnnouncementScene.HeightOf(name)).Move(x: -aside, y: NewsAnnouncementScene.FeetHeight);
        titleText.Text = news.TitleText;
        descriptionText.Says(news.DescriptionText).Rich();
        // Fits the label to its text at the current width, so it has to follow the assignment of
        // the text.
        descriptionText.Object.SizeDelta = descriptionText.Object.SizeDelta with { Y = descriptionText.Measure(descriptionText.Object.Size.X).Y };

        var (start, end) = news.Schedule;
        // The timer gets a method, not a number, so the remaining seconds can be worked out again
        // from the clock. When it finishes, the dialog closes itself.
        timer.SetRefreshMethod(() => end.LocalSecondsUntilTimestamp(clock), onTimerFinished: CloseIfShowing, isStrict: end > 0);
        scheduleText.Text = GameConsts.NewsAnnouncement.GetScheduleText(start, end);

        rankRewards.Title.Text = news.RankRewardsTitleText ?? rankRewards.FixedTitle;
        rankRewards.Icon.Object.SetActive(news.ShouldShowRankRewardsIcon);
        rankRewards.Show(news.RankRewards);
        personalRewards.Show(news.PersonalRewards);

        var (title, characters) = news.CharactersSection;
        charactersArea.SetActive(characters.Count > 0);
        // An empty title saves the 38 units of its line, so no gap remains above the cells.
        charactersArea.SizeDelta = charactersArea.SizeDelta
            with
        { Y = NewsAnnouncementScene.PeopleHeight + (title == "" ? 0 : NewsAnnouncementScene.TitleHeight) };
        charactersTitle.Object.SetActive(title != "");
        charactersTitle.Text = title;
        foreach (var (index, cell) in characterCells.Index())
            if (cell.Object.SetActiveState(index < characters.Count)) cell.Show(characters[index]);

        // The rows switched on or off above change the column's height, so it must be laid out
        // before its size is read. A column of 500 gives a dialog of 330 + 500 = 830.
        page.LayOutNow();
        dialog.SizeDelta = dialog.SizeDelta with { Y = NewsAnnouncementScene.HeaderHeight + page.Size.Y };
    }
}
