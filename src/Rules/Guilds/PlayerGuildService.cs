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

/// Founds, changes and leaves the player's own guild.
public sealed class PlayerGuildService(IGuildBackendServices guilds, ILocalPlayerProvider players,
    ILocalArenaPlayerProvider online, IGuildChangeIntervalChecker interval,
    IGuildInteractionManager interactions, IGuildEventsManager events, IGuildActivitiesManager activities, ISaveGameService saves, IAnalyticsManager analytics)
{
    public const int FoundingPrice = 100;

    /// Whoever still has something to report as a member does so now.
    public event Func<Task>? OnLeaving;

    public bool CanPay => players.LocalPlayer?.diamonds >= FoundingPrice;

    /// The price is only paid when the server has founded the guild.
    public async Task<Result<EmptyResult>> Create(GuildItemData guild)
    {
        var answer = await guilds.CreateGuild(guild);
        if (!answer.IsOk) return answer;
        using (saves.BeginTransaction())
        {
            players.LocalPlayer?.TrySpend(PurchaseCurrency.Diamonds, FoundingPrice, "CreateGuild", mayOwe: true);
            interval.StartWait();
        }
        analytics.ReportCreateGuild(guild.joinType, guild.requiredPower, guild.regionId);
        return answer;
    }

    /// The player's own record of the guild changes at once.
    public async Task<Result<EmptyResult>> Update(GuildItemData guild)
    {
        var answer = await guilds.UpdateGuild(guild);
        if (!answer.IsOk || online.LocalArenaPlayer is not { guildItemData: { } own } player || own.guildId != guild.guildId) return answer;
        own.Copy(guild);
        await player.UpdateGuildData(guilds);
        return answer;
    }

    /// First fetches the guild's results in finished events, and a full chest. False if the server doesn't let the player leave: then nothing has changed.
    public async Task<bool> Leave()
    {
        using var operation = interactions.Begin();
        if (operation == null || online.LocalArenaPlayer?.GuildId is not { } guildId
            || !await events.FinalizeEndedEventsBeforeLeavingGuild(CancellationToken.None)) return false;
        await activities.CatchUp();
        await (OnLeaving?.Invoke() ?? Task.CompletedTask);
        if (!(await guilds.LeaveGuild(guildId)).IsOk) return false;
        online.RemoveGuildForLocalPlayer();
        saves.Save();
        analytics.ReportLeaveGuild(guildId);
        return true;
    }
}
