/*
 * Switches between the shelves of factions and the list of bosses, and shows the progress of both
 * on the two tabs. OnEnable refreshes everything whenever the page appears; while it is on, a
 * change in uncollected heroes updates the tabs' counts and badges through ShowProgress. The
 * crests and the boss list are filled by ShowTab. A click on a crest is passed on as
 * OnFactionCellClicked, and the container then opens the faction.
 */
using Engine;
using Engine.Typography;
using Game.Characters;
using Game.Kit;
using Game.Widgets.Badges;
using Game.Widgets.Lists;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Heroes.Book;

/// The start page of the book of heroes. Its two tabs show the factions or the bosses.
public sealed class BookOfHeroesHomeScreen : Component
{
    /// <summary>
    /// Numbers of the tabs and also positions in counts and badges, which the scene builds in this
    /// order.
    /// </summary>
    const int Factions = 0, Bosses = 1;

    [Inject] readonly BookOfHeroes book = null!;
    [Inject] readonly IBookOfHeroesKnownDataHelper knownHeroes = null!;

    public event Action<CharacterFaction>? OnFactionCellClicked;

    public required Tabs tabs { get; init; }
    public required Label[] counts { get; init; }
    public required PanelNotificationController[] badges { get; init; }
    public required SceneObject factionsContent { get; init; }
    public required IReadOnlyList<AnimatedListItem> shelfTitles { get; init; }
    public required IReadOnlyList<BookOfHeroesFactionCell> factionItems { get; init; }
    public required HeroBookListView bossesContent { get; init; }

    protected override void OnCreate()
    {
        tabs.Changed += _ =>
        {
            // While the page is off, a changed tab needs no work, since OnEnable shows the chosen
            // one later.
            if (IsOn) ShowTab();
        };
        foreach (var cell in factionItems) cell.button.Clicked += () => OnFactionCellClicked?.Invoke(cell.Faction);
    }

    protected override void OnEnable()
    {
        ListenWhileOn(() => knownHeroes.OnUncollectedHeroesChanged += ShowProgress, () => knownHeroes.OnUncollectedHeroesChanged -= ShowProgress);
        ShowProgress();
        ShowTab();
    }

    /// <summary>
    /// Gives known and total entries, such as "3/12", or "0/0" for an empty list. It goes through
    /// the sequence twice, which is why ShowProgress passes a finished list instead of a query.
    /// </summary>
    internal static string Count(IEnumerable<BookOfHeroesCharacterData> pages) => $"{pages.Count(page => page.knownHeroData is not null)}/{pages.Count()}";

    void ShowProgress()
    {
        counts[Factions].Text = Count([.. factionItems.SelectMany(cell => book.GetFactionCharacters(cell.Faction))]);
        counts[Bosses].Text = Count(book.GetBossesData());
        // Without an argument this asks about all factions, while ShowTab asks for each crest's
        // own faction.
        badges[Factions].ShowRewardNotification(knownHeroes.HasUncollectedHeroes());
        badges[Bosses].ShowRewardNotification(knownHeroes.HasUncollectedBosses);
    }

    void ShowTab()
    {
        factionsContent.SetActive(tabs.Chosen == Factions);
        bossesContent.Object.SetActive(tabs.Chosen == Bosses);
        // The boss list is built anew each time its tab is shown, with the section of the book as
        // heading.
        if (tabs.Chosen == Bosses) bossesContent.Init(book.GetBossesData(), boss => (NameOf(BookOfHeroes.SectionOf(boss)), Palette.Cloth));
        else
        {
            foreach (var title in shelfTitles) title.PrepareForAnimation(listIndex: 0);
            // The index runs on across all shelves, and the cell reduces it to its column.
            foreach (var (i, cell) in factionItems.Index()) cell.Show(Count(book.GetFactionCharacters(cell.Faction)),
                knownHeroes.HasUncollectedHeroes(cell.Faction), i);
        }
    }

    static string NameOf(BookBossSection section) => section switch
    {
        BookBossSection.Campaign => "GetMore.ItemTitle.StoryEpisode".Translate(),
        BookBossSection.Dungeons => "Playmode.Dungeons".Translate(),
        BookBossSection.Phantoms => "Faction.Phantoms".Translate(),
        _ => "Faction.MysteryIsland".Translate(),
    };
}
