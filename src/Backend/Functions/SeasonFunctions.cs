/*
 * Computes the two-week periods around the present from a fixed start and adds the favorites that
 * the content names for each, without storing anything.
 */
using System.Text.Json.Nodes;
using Infrastructure.Cloud;

namespace Backend.Functions;

/// Whom both arenas favor, two weeks each.
sealed class SeasonFunctions(IWorldContent content)
{
    const long Fortnight = 14 * 24 * 60 * 60 * 1000L;

    static readonly long firstStart = new DateTimeOffset(2026, 1, 5, 0, 0, 0, TimeSpan.Zero).ToUnixTimeMilliseconds();

    /// The last period, the running one and the next two.
    [Function("seasons-getStatusesConfigs")]
    public JsonNode? GetStatusesConfigs(Call call)
    {
        // 30 days after the first start, 30 / 14 gives period 2, so periods 1 to 4 are listed.
        // Before the first start the number is held at 0.
        var running = Math.Max(0, (int)((call.Now - firstStart) / Fortnight));
        // In period 0 the range begins at -1, which is dropped, and three periods remain.
        return new JsonArray([.. Enumerable.Range(running - 1, 4).Where(period => period >= 0).Select(Describe)]);
    }

    JsonObject Describe(int period)
    {
        var favorites = content.FavoritesOf(period);
        var start = firstStart + period * Fortnight;
        return new()
        {
            ["startTime"] = start,
            ["endTime"] = start + Fortnight,
            ["hasHeroFaction"] = true,
            ["heroFaction"] = favorites.Faction,
            ["specificHeroIds"] = new JsonArray([.. favorites.Heroes]),
            ["specificDragonIds"] = new JsonArray([.. favorites.Dragons]),
        };
    }
}
