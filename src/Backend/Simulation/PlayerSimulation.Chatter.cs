using Backend.Chats;
using Backend.Guilds;
using Backend.Users;

namespace Backend.Simulation;

/// The part that lets simulated players write chat lines by themselves.
sealed partial class PlayerSimulation
{
    const long WorldPause = 15 * 60_000, GuildPause = 5 * Hour, RecruitPause = 6 * Hour;
    const int MaxAtOnce = 20, MaxOfMembers = 2, LinePurpose = 60, RecruitPurpose = 70;

    void SimulateChats(List<string> shared, long now)
    {
        Recruit(now);
        List<string>? players = null;
        SimulateChat(ChatRepository.World, WorldPause, MaxAtOnce, now,
            _ => players ??= [.. simulatedPlayers.ActiveOn(simulatedPlayers.Age).Take(400).Select(SimulatedPlayerRepository.IdOf)]);
        foreach (var guild in shared.Select(guilds.Find).OfType<Guild>())
            SimulateChat(ChatRepository.OfGuild(guild.guildId), GuildPause, MaxOfMembers, now,
                time => [.. guild.members.Where(member => SimulatedPlayerRepository.IsSimulated(member.Key) && member.Value.since <= time)
                    .Select(member => member.Key)]);
    }

    /// From time to time, lets a guild with free places look for members in the world's chat.
    void Recruit(long now)
    {
        var turn = now / RecruitPause;
        if (now < turn * RecruitPause + (long)(.8 * RecruitPause * StableRandom.Of(simulatedPlayers.Seed, 0, RecruitPurpose, turn))
            || !store.MarkSeen("recruiting", $"{turn}")) return;
        var recruitingGuilds = guilds.All().Where(guild => !guild.IsFull && !HasRealLeader(guild)).OrderBy(guild => guild.guildId, StringComparer.Ordinal)
            .ToList();
        if (recruitingGuilds.Count == 0) return;
        var recruitingGuild = recruitingGuilds[(int)(recruitingGuilds.Count * StableRandom.Of(simulatedPlayers.Seed, 1, RecruitPurpose, turn))];
        guilds.Recruit(recruitingGuild, recruitingGuild.LeaderId, now);
    }

    /// Lets simulated players write a random chat line for each interval of this length since the last line, at most `most` of them, and no line twice in a
    /// day. `speakersAt` returns the ids of the players who could write at a certain time.
    void SimulateChat(string channel, long pause, int most, long now, Func<long, IReadOnlyList<string>> speakersAt)
    {
        var (lines, purpose) = (content.ChatLines(chats.LanguageOf(channel)), StableRandom.HashOf(channel));
        if (lines.Count == 0) return;
        var last = chats.LastSimulatedMessage(channel);
        if (last > now) last = now - pause;                       // the clock was ahead when the last line was written
        for (var turn = Math.Max(last / pause + 1, now / pause - most); turn <= now / pause; turn++)
        {
            var time = turn * pause + (long)(.6 * pause * StableRandom.Of(simulatedPlayers.Seed, purpose, LinePurpose, turn));
            if (time > now) break;
            if (speakersAt(time) is not { Count: > 0 } speakers) continue;
            var (day, place) = (turn * pause / Day, turn - turn * pause / Day * Day / pause);
            var line = (int)((place * 61 + (long)(lines.Count * StableRandom.Of(simulatedPlayers.Seed, purpose, LinePurpose + 1, day))) % lines.Count);
            chats.AddPastMessage(channel, speakers[(int)(speakers.Count * StableRandom.Of(simulatedPlayers.Seed, purpose, LinePurpose + 2, turn))],
                lines[line], time, now);
            chats.RememberSimulatedMessage(channel, turn * pause);
        }
    }
}
