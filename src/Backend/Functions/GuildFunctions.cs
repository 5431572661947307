/*
 * Lets players browse and search guilds, read the data of one, found a guild and change one that
 * they lead. List and Search filter all guilds and pass the result to Items, which cuts out one
 * page and turns it into base data. Create and Update share Fill, which checks the sent fields and
 * copies them into the guild. Both store the guild only after Fill has returned, so a call with a
 * refused field stores nothing.
 */
using Backend.Guilds;
using Backend.Store;
using Backend.Users;
using Infrastructure.Cloud;
using Infrastructure.Formatting;
using static Backend.Guilds.GuildFunctionErrorCodes;

namespace Backend.Functions;

/// Lists guilds, and creates or changes them.
sealed class GuildFunctions(GuildRepository guilds, SimulatedPlayerRepository simulatedPlayers, ISimulatedPlayersContent content, BackendStore store)
{
    const int Page = 20, LivelyFrom = 10, LongestName = 30, LongestDescription = 500, MaxPower = 1_000_000_000;

    /// <summary>
    /// The position in this array is the number that List compares with a guild's difficulty, so
    /// the order matters: "hard" stands for 2.
    /// </summary>
    static readonly string[] difficulties = ["easy", "normal", "hard", "brutal", "nightmare", "ultranightmare"];
    static readonly int[] daysToAutoKick = [0, 7, 14, 21, 28, 42];

    [Function("guilds-getGuildsForUser")]
    public object List(Call call)
    {
        var kind = Call.Optional<int?>(call.Data, "joinType");
        var level = Call.Optional<string>(call.Data, "difficulty");
        var offset = Call.Optional<int?>(call.Data, "offset") ?? 0;
        // No difficulty means no filter, but an unknown name is an error: IndexOf returns -1 for
        // it, which fails the pattern.
        var difficulty = level == null ? (int?)null : Array.IndexOf(difficulties, level) is >= 0 and var known
            ? known : throw FunctionException.InvalidParameter("difficulty");
        var (power, ownGuildId) = (simulatedPlayers.PowerOf(call.UserId), guilds.GuildIdOf(call.UserId));
        // A filter that wasn't sent is replaced by the guild's own value, so the comparison always
        // holds. Guilds that the player could enter by size and power come first, and among them
        // the lively ones. The guild id as the last key makes the order definite, so that pages
        // fetched with different offsets fit together while the guilds stay the same. A negative
        // offset counts as 0.
        return Items(
            from guild in guilds.All()
            where guild.joinType == (kind ?? guild.joinType) && guild.difficulty == (difficulty ?? guild.difficulty) && guild.guildId != ownGuildId
            let isOpen = !guild.IsFull && guild.requiredPower <= power
            let isLively = guild.members.Count >= LivelyFrom && !guilds.HasInactiveLeader(guild, call.Now)
            orderby isOpen && isLively descending, isOpen descending, guild.members.Count descending, guild.guildId
            select guild, Math.Max(0, offset));
    }

    [Function("guilds-searchByName")]
    public object Search(Call call)
    {
        var part = call.Text("name").Trim();
        // Every name contains the empty string, so a blank search must be caught here or it would
        // list all guilds.
        return Items(guilds.All().Where(guild => part != "" && guild.displayName.Contains(part, StringComparison.OrdinalIgnoreCase))
            .OrderBy(guild => guild.displayName));
    }

    [Function("guilds-getBaseData")]
    public object GetBaseData(Call call) => guilds.BaseData(guilds.Get(call.Key("guildId")));

    [Function("guilds-getExtendedData")]
    public object GetExtendedData(Call call)
    {
        var guild = guilds.Get(call.Key("guildId"));
        return new
        {
            daysToAutoKick = guild.totalDaysToAutoKick,
            guild.nextRecruitMessageTimestamp,
            members = guild.members.Select(member => new
            {
                userId = member.Key,
                joinDate = (int)(member.Value.since / 1000),
                power = simulatedPlayers.PowerOf(member.Key),
                member.Value.rank,
                isAboutToBeKicked = GuildRankPermissions.IsAboutToBeRemoved(guild, member.Key, simulatedPlayers.AbsentSince(member.Key, call.Now), call.Now),
                name = simulatedPlayers.NameOf(member.Key),
            }),
        };
    }

    /// Creates a guild. If the player has already founded this one, returns it again, since the first answer may have been lost.
    [Function("guilds-create")]
    public object Create(Call call)
    {
        // Only a leader whose guild has exactly the sent name counts as repeating the call. Any
        // other member of a guild is refused by the next line.
        if (guilds.GuildOf(call.UserId) is { } own && own.RankOf(call.UserId) == Guild.Leader && own.displayName == call.Text("name")) return IdOf(own);
        if (guilds.GuildIdOf(call.UserId) != null) throw new FunctionException(HasGuild, "The player has a guild");
        var guild = new Guild { guildId = store.CreateId(32), chestStart = call.Now, tasksCountedUntil = call.Now };
        // Checks the input before Enter makes the player the leader, so a refused field leaves him
        // without a guild.
        Fill(guild, call);
        guilds.Enter(guild, call.UserId, call.Now, Guild.Leader);
        return IdOf(guild);
    }

    [Function("guilds-update")]
    public object? Update(Call call)
    {
        var guild = guilds.Get(call.Key("guildId"));
        if (guild.RankOf(call.UserId) != Guild.Leader) throw FunctionException.NotPermitted("Only the leader may do this");
        Fill(guild, call);
        guilds.Save(guild);
        // Runs after Save, so that the member records and the news follow a guild that is already
        // stored.
        guilds.UpdateMemberRecords(guild);
        guilds.PublishNews(guild, GuildNewsTopic.Members);
        return null;
    }

    /// <summary>
    /// Throws at the first field that isn't right. A missing description becomes an empty text.
    /// </summary>
    void Fill(Guild guild, Call call)
    {
        var name = call.Text("name");
        var tag = call.Text("tag");
        var description = Call.Optional<string>(call.Data, "description") ?? "";
        var color = call.Text("bannerColor");
        var region = call.Text("regionId");
        Check(name.Trim() == name && name.Length <= LongestName && PlayerTextSanitizer.CanBeName(name), "name");
        // Letters and digits of any script are allowed here, while the color and the region below
        // accept only ASCII.
        Check(tag.Length is >= 3 and <= 5 && tag.All(char.IsLetterOrDigit), "tag");
        // Line breaks are allowed in the description in addition to the characters that the input
        // check supports.
        Check(description.Length <= LongestDescription
            && description.All(character => character == '\n' || character.IsCharInputSupported(isNameInput: false)), "description");
        Check(color.Length == 8 && color.All(char.IsAsciiHexDigit), "bannerColor");
        Check(region.Length == 2 && region.All(char.IsAsciiLetterUpper), "regionId");
        if (content.IsOffensive(name) || content.IsOffensive(description)) throw new FunctionException(NameOffensive, "The name is offensive");
        if (content.IsOffensive(tag)) throw new FunctionException(TagOffensive, "The tag is offensive");
        // Names are compared without regard to case. The guild itself is left out, or else an
        // update that keeps the name would fail.
        if (guilds.All().Exists(other => other.guildId != guild.guildId && other.displayName.Equals(name, StringComparison.OrdinalIgnoreCase)))
            throw new FunctionException(NameTaken, "A guild bears this name");

        (guild.displayName, guild.tag, guild.description, guild.regionId) = (name, tag, description, region);
        guild.requiredPower = Number(call, "requiredPower", MaxPower);
        // InviteOnly is the upper limit here, so a join type with a higher number would be
        // refused.
        guild.joinType = Number(call, "joinType", Guild.InviteOnly);
        guild.totalDaysToAutoKick = Number(call, "daysToAutoKick", 42);
        // Number only limits the range: 10 gets through it, but is refused here because it isn't
        // among the listed days.
        Check(daysToAutoKick.Contains(guild.totalDaysToAutoKick), "daysToAutoKick");
        guild.banner = new() { shape = Number(call, "bannerShape", 1000), symbol = Number(call, "bannerSymbol", 1000), color = color };
    }

    object Items(IEnumerable<Guild> found, int offset = 0) => new { items = found.Skip(offset).Take(Page).Select(guilds.BaseData) };

    static object IdOf(Guild guild) => new { guild.guildId };

    /// <summary>
    /// Both limits are inclusive. A number outside them is refused, not clamped.
    /// </summary>
    static int Number(Call call, string key, int most)
        => call.Number(key) is >= 0 and var number && number <= most ? (int)number : throw FunctionException.InvalidParameter(key);

    static void Check(bool isRight, string key)
    {
        if (!isRight) throw FunctionException.InvalidParameter(key);
    }
}
