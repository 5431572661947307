using Engine;
using Engine.Building;
using Game.Guilds.Activities;
using Game.Identity;
using Game.Kit;
using Game.Widgets.Lists;
using Infrastructure.Logging;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Guilds.Members;

/// The members of a guild. For the player's own guild, also shows their contributions.
public sealed class GuildMemberList : Component, ISmartScrollDataProvider
{
    [Inject] readonly IGuildBackendServices guilds = null!;
    [Inject] readonly IGuildActivitiesBackendServices activities = null!;
    [Inject] readonly ILocalArenaPlayerProvider arenaPlayers = null!;
    GuildExtendedData.Member[] displayedMembers = [];
    IReadOnlyDictionary<string, int>? contributionPointsByUserId;
    bool areStarsUnknown;
    string? displayedGuildId;
    bool displayPlayerStatuses;
    int load;

    public event Action<GuildExtendedData>? onLoadCompleted;

    public required SmartScroll list { get; init; }
    public required SceneObject loadingIndicator { get; init; }
    public required SceneObject errorRetry { get; init; }
    public required ActionButton retryButton { get; init; }

    public int ItemCount => displayedMembers.Length;

    bool IsOwnGuild => displayedGuildId == arenaPlayers.LocalArenaPlayer?.GuildId;

    public static GuildMemberList Build(ISceneElement field)
    {
        var error = field.EmptyState("cloud", "General.CheckConnection").Hidden();
        return field.Object.Add(new GuildMemberList
        {
            list = field.SmartScroll(spacing: 10, new TemplateInstantiator<Component>(GuildMemberListItem.Build)).Fill(sides: 0, ends: 5),
            loadingIndicator = field.Spinner(90).Hidden().Object,
            errorRetry = error,
            retryButton = error.ActionButton("General.Retry", Palette.Blue, textSize: 27).Bottom(240, 72, y: -76),
        });
    }

    public Task LoadMembers(string guildId, bool displayStatuses)
    {
        (displayedGuildId, displayPlayerStatuses, contributionPointsByUserId, areStarsUnknown) = (guildId, displayStatuses, null, false);
        errorRetry.SetActive(false);
        loadingIndicator.SetActive(true);
        Show([]);
        return RefreshMembers();
    }

    /// Reloads the guild's members. The current list stays visible until then, and results of previous requests are ignored.
    public async Task RefreshMembers()
    {
        var own = ++load;
        var answer = await guilds.GetGuildExtendedData(displayedGuildId!, DestroyToken);
        if (own != load || !IsAlive) return;
        loadingIndicator.SetActive(false);
        if (!answer.IsOk)
        {
            VududuzLogger.LogError($"The members of guild {displayedGuildId} can't be shown: {answer.Error}");
            errorRetry.SetActive(ItemCount == 0);
            return;
        }
        errorRetry.SetActive(false);
        Show(answer.Value.members);
        onLoadCompleted?.Invoke(answer.Value);
        if (IsOwnGuild) await LoadContributions(own);
    }

    public int PoolSizeForTemplateIndex(int templateIndex) => 10;
    public float GetHeight(int index) => GuildMemberListItem.Height;

    public void FillItem(int index, SceneObject item, int templateIndex)
    {
        var (row, member) = (item.Get<GuildMemberListItem>()!, displayedMembers[index]);
        row.DisplayMember(member, displayPlayerStatuses, onProcessed: Reload);
        if (!IsOwnGuild || areStarsUnknown) row.HideActivityStars();
        else row.UpdateActivityStars(contributionPointsByUserId is null ? -1 : Points(member));
    }

    /// Sorts the members by rank, then by their contributions to the guild's chest, then by the time of joining. `points` contains the contributions by user
    /// id, and is null until they are loaded.
    public static IEnumerable<GuildExtendedData.Member> Sort(IEnumerable<GuildExtendedData.Member> members, IReadOnlyDictionary<string, int>? points) =>
        members.OrderByDescending(member => member.rank.ToAuthoritySortOrder())
            .ThenByDescending(member => member.rank == GuildRank.Leader ? 0 : points?.GetValueOrDefault(member.userId ?? ""))
            .ThenBy(member => member.joinDate);

    protected override void OnCreate()
    {
        (list.TopPadding, list.bottomPadding) = (10, 10);
        list.Init(this, shouldRefresh: false);
        retryButton.Clicked += Reload;
    }

    int Points(GuildExtendedData.Member member) => contributionPointsByUserId?.GetValueOrDefault(member.userId ?? "") ?? 0;

    void Reload() => LoadMembers(displayedGuildId!, displayPlayerStatuses).Forget();

    void Show(IEnumerable<GuildExtendedData.Member> members)
    {
        displayedMembers = [.. Sort(members, contributionPointsByUserId)];
        list.Refresh(shouldResetScroll: false);
    }

    /// Loads how much each member has contributed to the guild's tasks. If that fails, the contributions are shown as unknown. `own` is the number of this
    /// request; its result is ignored if there is a newer one.
    async Task LoadContributions(int own)
    {
        var answer = await activities.GetContributions(DestroyToken);
        if (own != load || !IsAlive) return;
        if (!answer.IsOk)
        {
            VududuzLogger.LogError($"The stars of guild {displayedGuildId} can't be shown: {answer.Error}");
            areStarsUnknown = true;
            Show(displayedMembers);
            return;
        }
        contributionPointsByUserId = answer.Value.pointsPerMember ?? [];
        Show(displayedMembers);
    }
}
