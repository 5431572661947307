using System.Text.Json.Nodes;
using Backend.Store;
using Infrastructure.Cloud;

namespace Backend.Functions;

/// Ratings of heroes by players. Each player has one record with his votes: one for each hero and game mode. Simulated players vote, too.
sealed class HeroRatingFunctions(BackendStore store, IDeservedHeroRatingProvider heroes)
{
    const string Votes = "ratings", VotersNode = "world/voters";
    const int MaxStars = 5;

    [Function("ratings-getAllCharactersRatingsCount", SkipsSimulation = true)]
    public JsonNode? CountAll(Call call)
    {
        var voters = Voters(call.Now);
        var counts = heroes.Scores.ToDictionary(hero => hero.Key, hero => hero.Value.Keys.Sum(area => voters.Count(hero.Key, area)));
        foreach (var record in store.Children(Votes))
            foreach (var (hero, votes) in record.Parse().AsObject())
                if (counts.ContainsKey(int.Parse(hero))) counts[int.Parse(hero)] += votes!.AsObject().Count;
        return new JsonObject { ["ratingsPerCharacter"] = new JsonObject(counts.Select(count => KeyValuePair.Create($"{count.Key}", (JsonNode?)count.Value))) };
    }

    [Function("ratings-getCharacterRatings", SkipsSimulation = true)]
    public JsonNode? Read(Call call)
    {
        var (hero, merits) = HeroOf(call);
        var (voters, ratings) = (Voters(call.Now), new JsonObject());
        JsonNode[] real = [.. store.Children(Votes).Select(record => record.Parse()[$"{hero}"]).OfType<JsonNode>()];
        foreach (var (area, merit) in merits)
        {
            int[] votes = [.. real.Select(player => (int?)player[$"{area}"]).OfType<int>()];
            var simulated = voters.Count(hero, area);
            var (stars, raters) = (voters.Stars(hero, area, merit) + votes.Sum(), simulated + votes.Length);
            if (raters > 0) ratings[$"{area}"] = new JsonObject { ["rating"] = (float)stars / raters, ["raters"] = raters };
        }
        return new JsonObject { ["ratings"] = ratings, ["userRatings"] = store.Read(PathOf(call))?[$"{hero}"]?.DeepClone() ?? new JsonObject() };
    }

    [Function("ratings-voteCharacterRatings", SkipsSimulation = true)]
    public JsonNode? Vote(Call call)
    {
        var (hero, merits) = HeroOf(call);
        var record = store.Read(PathOf(call)) ?? new JsonObject();
        var own = (record[$"{hero}"] ??= new JsonObject()).AsObject();
        var sent = call.Data["ratings"] as JsonObject ?? throw FunctionException.InvalidParameter("ratings");
        foreach (var (key, _) in sent)
        {
            if (!int.TryParse(key, out var area) || !merits.ContainsKey(area) || Call.Optional<int?>(sent, key) is not (>= 0 and <= MaxStars and var stars))
                throw FunctionException.InvalidParameter("ratings");
            if (stars == 0) own.Remove($"{area}");
            else own[$"{area}"] = stars;
        }
        store.Write(PathOf(call), record);
        return null;
    }

    static string PathOf(Call call) => $"{Votes}/{call.UserId}";

    (int Id, IReadOnlyDictionary<int, float> Merits) HeroOf(Call call)
        => Call.Optional<int?>(call.Data, "characterId") is { } id && heroes.Scores.TryGetValue(id, out var merits)
            ? (id, merits)
            : throw FunctionException.InvalidParameter("characterId");

    /// The simulated players who rate heroes today. Uses the latest day that was ever seen, so that no ratings disappear if the clock is set back.
    SimulatedHeroRaters Voters(long now)
    {
        var known = store.Read(VotersNode);
        var voters = new SimulatedHeroRaters((int?)known?["seed"] ?? store.CreateSeed(), Math.Max((int?)known?["day"] ?? 0, SimulatedHeroRaters.DayOf(now)));
        if ((int?)known?["day"] != voters.Day) store.Write(VotersNode, new JsonObject { ["seed"] = voters.Seed, ["day"] = voters.Day });
        return voters;
    }
}
