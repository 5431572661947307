using Game.Analytics;
using Game.Cloud;
using Game.Guilds.Activities;
using Game.Guilds.Joining;
using Game.Identity;
using Game.LiveEvents.GuildEvents;
using Game.Players;
using Game.Saves;
using Game.Shop;

namespace Game.Guilds;

/// Founds, edits and leaves the player's own guild.
public sealed class PlayerGuildService(IGuildBackendServices guilds, ILocalPlayerProvider players,
    ILocalArenaPlayerProvider arenaPlayers, IGuildChangeIntervalChecker interval,
    IGuildInteractionManager interactions, IGuildEventsManager events, IGuildActivitiesManager activities, ISaveGameService saves, IAnalyticsManager analytics)
{
    public const int FoundingPrice = 100;

    /// Awaited before the player leaves the guild. Sends reports that only members can send, such as the damage to a guild boss.
    public event Func<Task>? OnLeaving;

    public bool CanPay => players.LocalPlayer?.diamonds >= FoundingPrice;

    /// Founds a guild. The price is only taken if the server has accepted the guild.
    public async Task<Result<EmptyResult>> Create(GuildItemData guild)
    {
        var answer = await guilds.CreateGuild(guild);
        if (!answer.IsOk) return answer;
        using (saves.BeginTransaction())
        {
            players.LocalPlayer?.TrySpend(PurchaseCurrency.Diamonds, FoundingPrice, "CreateGuild", allowDebt: true);
            interval.StartWait();
        }
        analytics.ReportCreateGuild(guild.joinType, guild.requiredPower, guild.regionId);
        return answer;
    }

    /// Changes the guild's data on the server, then also in the player's own copy.
    public async Task<Result<EmptyResult>> Update(GuildItemData guild)
    {
        var answer = await guilds.UpdateGuild(guild);
        if (!answer.IsOk || arenaPlayers.LocalArenaPlayer is not { guildItemData: { } own } player || own.guildId != guild.guildId) return answer;
        own.Copy(guild);
        await player.UpdateGuildData(guilds);
        return answer;
    }

    /// Leaves the guild. Before that, fetches its results of finished events and a full chest. False if the server doesn't allow it; nothing is changed then.
    public async Task<bool> Leave()
    {
        using var operation = interactions.Begin();
        if (operation == null || arenaPlayers.LocalArenaPlayer?.GuildId is not { } guildId
            || !await events.FinalizeEndedEventsBeforeLeavingGuild(CancellationToken.None)) return false;
        await activities.CatchUp();
        await (OnLeaving?.Invoke() ?? Task.CompletedTask);
        if (!(await guilds.LeaveGuild(guildId)).IsOk) return false;
        arenaPlayers.RemoveGuildForLocalPlayer();
        saves.Save();
        analytics.ReportLeaveGuild(guildId);
        return true;
    }
}
