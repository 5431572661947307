/*
 * Loads guilds page by page or by name and feeds them to a scrolling list. LoadPage and
 * SearchGuilds supply the request, and Load runs it, guards against outdated answers and shows the
 * loading, error or empty state. The counter request is shared by both ways, so the newest request
 * wins whichever kind it is. Enabling the component or changing a filter starts again at the first
 * page.
 */
using Engine;
using Engine.Input;
using Game.Cloud;
using Game.GuildBosses;
using Game.Guilds.Profile;
using Game.Kit;
using Game.Widgets.Lists;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Guilds.List;

/// The list of guilds that the server recommends, in pages, or the results of a search by name.
public sealed class GuildsList : Component, ISmartScrollDataProvider
{
    const int MAX_PAGES = 5, GUILDS_PER_PAGE = 20, PAGINATION_RESET_VALUE = -1;

    [Inject] readonly IGuildBackendServices guildBackend = null!;
    [Inject] readonly IGuildProfileUIController guildProfile = null!;
    [Inject] readonly IInternetConnectionManager connection = null!;
    GuildItemData[] guilds = [];
    /// <summary>
    /// paginationPage is the last page that loaded, or -1 to begin at page 0. latestPage is the
    /// page last asked for, even if it failed.
    /// </summary>
    int paginationPage = PAGINATION_RESET_VALUE, latestPage, request;

    public required SceneObject loadingIndicator { get; init; }
    public required SmartScroll list { get; init; }
    public required SceneObject errorRetry { get; init; }
    public required ActionButton retryButton { get; init; }
    public required SceneObject emptyState { get; init; }
    public required TextField searchInput { get; init; }
    public required ActionButton searchButton { get; init; }
    public required ActionButton cancelSearchButton { get; init; }
    public required SceneObject filters { get; init; }

    /// The filters for the list of guilds. Their first option means no filter.
    public required DropDown joinTypeFilter { get; init; }
    public required DropDown difficultyFilter { get; init; }
    public required ActionButton moreButton { get; init; }

    public int ItemCount => guilds.Length;

    bool HasSearchText => !string.IsNullOrWhiteSpace(searchInput.Text);

    public int PoolSizeForTemplateIndex(int templateIndex) => 10;
    public float GetHeight(int index) => GuildListItem.Height;

    public void FillItem(int index, SceneObject item, int templateIndex)
    {
        var row = item.Get<GuildListItem>()!;
        // Set anew whenever a row is filled. The handler uses the clicked guild and not the index,
        // as indices shift when a guild is removed.
        row.OnActionButtonTapped = guild => guildProfile.Show(new GuildProfileViewModel(guild, IsInvite: false, isGone => UpdateGuild(guild, isGone)));
        row.DisplayGuild(guilds[index]);
    }

    /// Loads the next page of guilds.
    public void LoadGuilds() => Load(LoadPage).Forget();

    public void SearchGuilds()
    {
        // Blank text means no search, so this loads a page of the list instead.
        if (!HasSearchText)
        {
            LoadGuilds();
            return;
        }
        (paginationPage, latestPage) = (PAGINATION_RESET_VALUE, 0);
        Load(() => guildBackend.SearchGuilds(searchInput.Text.Trim())).Forget();
    }

    public void CancelSearch()
    {
        searchInput.Text = "";
        ShowSearchState();
        // Page 3 gives 2 here, and LoadPage adds 1 again. A search that was sent has set
        // latestPage to 0, so cancelling it leads to the first page.
        paginationPage = latestPage - 1;                          // loads the last page again
        LoadGuilds();
    }

    protected override void OnCreate()
    {
        (list.TopPadding, list.bottomPadding) = (10, 10);
        list.Init(this, shouldRefresh: false);
        searchInput.Changed += _ => ShowSearchState();
        searchInput.Ended += (_, isConfirmed) =>
        {
            if (isConfirmed) SearchGuilds();
        };
        searchButton.Clicked += SearchGuilds;
        cancelSearchButton.Clicked += CancelSearch;
        moreButton.Clicked += LoadGuilds;
        // Repeats what failed: the search if there is text, otherwise the same page, since a
        // failure leaves paginationPage unchanged.
        retryButton.Clicked += SearchGuilds;
        // Page numbers count within the filtered guilds, so a new filter has to begin at page 0.
        joinTypeFilter.Changed += _ => Restart();
        difficultyFilter.Changed += _ => Restart();
    }

    protected override void OnEnable()
    {
        searchInput.Text = "";
        ShowSearchState();
        Restart();
    }

    void Restart()
    {
        (paginationPage, latestPage) = (PAGINATION_RESET_VALUE, 0);
        LoadGuilds();
    }

    void ShowSearchState()
    {
        cancelSearchButton.Object.SetActive(HasSearchText);
        filters.SetActive(!HasSearchText);
    }

    /// Loads the next page of guilds. After the last one, returns to the first.
    async Task<Result<GuildItemData[]>> LoadPage()
    {
        // From -1 this gives page 0, and from 4 it gives 5 % 5 = 0, back to the start. Load has
        // already raised request, so own is the number of the current load.
        var (own, page) = (request, latestPage = (paginationPage + 1) % MAX_PAGES);
        // Option 0 sends null for no filter, and option 1 becomes the enum value 0. This needs
        // enum values that count up from 0 without gaps. Page 2 starts at guild 40.
        var answer = await guildBackend.GetGuildsForUser(
            joinTypeFilter.Chosen is > 0 and var type ? (GuildJoinType)(type - 1) : null,
            difficultyFilter.Chosen is > 0 and var difficulty ? (GuildBossDifficulty)(difficulty - 1) : null,
            page * GUILDS_PER_PAGE);
        // An outdated answer must not move the page counter of the newer request.
        if (own != request || !answer.IsOk) return answer;
        // Fewer than 20 guilds means that this was the last page, so the next load begins at page
        // 0.
        paginationPage = answer.Value.Length < GUILDS_PER_PAGE ? PAGINATION_RESET_VALUE : page;
        // If page 2 is empty, because page 1 held exactly the last 20 guilds, the counter is
        // already reset and the first page is loaded. An empty page 0 is returned as it is, which
        // ends the recursion.
        return answer.Value.Length == 0 && page > 0 ? await LoadPage() : answer;
    }

    /// Loads guilds from the server and shows them. Results of previous requests are ignored.
    async Task Load(Func<Task<Result<GuildItemData[]>>> ask)
    {
        var own = ++request;
        ShowState(isLoading: connection.IsConnectedToInternet, hasFailed: !connection.IsConnectedToInternet);
        // Removes the old rows at once, so they don't show behind the spinner or the error.
        Fill([]);
        if (!connection.IsConnectedToInternet) return;
        var answer = await ask();
        // The component may also have been destroyed during the wait.
        if (own != request || !IsAlive) return;
        ShowState(isLoading: false, hasFailed: !answer.IsOk, isEmpty: answer is { IsOk: true, Value: [] });
        if (answer.IsOk) Fill(answer.Value);
    }

    void UpdateGuild(GuildItemData guild, bool isGone)
    {
        // The list may have been loaded anew while the profile was open. A guild that is no longer
        // in it needs no update.
        if (!IsAlive || !guilds.Contains(guild)) return;
        if (isGone) guilds = [.. guilds.Where(other => other != guild)];
        // Keeps the scroll position, unlike Fill, since the player returns to the same list.
        list.Refresh(shouldResetScroll: false);
        ShowState(isLoading: false, hasFailed: false, isEmpty: guilds.Length == 0);
    }

    void Fill(GuildItemData[] found)
    {
        guilds = found;
        list.Refresh(shouldResetScroll: true);
    }

    void ShowState(bool isLoading, bool hasFailed, bool isEmpty = false)
    {
        loadingIndicator.SetActive(isLoading);
        errorRetry.SetActive(hasFailed);
        emptyState.SetActive(isEmpty);
        // Search results have no pages, so the button for more appears only with a filled list and
        // no search text.
        moreButton.Object.SetActive(!isLoading && !hasFailed && !isEmpty && !HasSearchText);
    }
}
