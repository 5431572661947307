/*
 * Collects the player's state, device facts and game progress into the flat dictionary that is
 * sent at login. Fill writes into the caller's dictionary, replacing entries under the same keys
 * and leaving out optional ones that don't apply. The heroes are joined with their static data
 * once, for both the type check and the rarity counts. Energies go through AddEnergy, so that a
 * failing energy manager doesn't stop the login.
 */
using Game.Campaign;
using Game.Characters;
using Game.Players;
using Game.Players.Energy;
using Game.StaticData;
using Game.Summons;
using Infrastructure.Clocks;
using Infrastructure.Diagnostics;
using Infrastructure.Json;
using Infrastructure.Logging;

namespace Game.Cloud;

/// Creates the data about the player that are sent at login.
public sealed class LoginPayloadBuilder(IEnergyManagerProvider energies, IGameProgressManager progress, ITimeProvider clock)
{
    public void Fill(Dictionary<string, object?> login, IPlayer player, string pushToken)
    {
        var data = player.data;
        login["time"] = clock.Now.toTimestamp();
        // The offset is the one valid at this moment, including daylight saving time. Format "c"
        // doesn't depend on the culture: two hours ahead of UTC gives 02:00:00, five behind gives
        // -05:00:00.
        login["utcOffset"] = $"{TimeZoneInfo.Local.GetUtcOffset(clock.Now):c}";
        login["startTime"] = data.playingStartTime;
        login["gold"] = data.gold;
        login["goldSpent"] = data.goldSpent;
        login["diamonds"] = data.diamonds;
        login["diamondsSpent"] = data.diamondsSpent;
        login["diamondsPurchased"] = data.diamondsPurchased;
        login["charactersAmount"] = data.characters.Count;
        login["dragonsAmount"] = data.Dragons.Count;
        login["power"] = PowerCalculationHelper.CalcArmyStrength(player.AllCharacters, player.AllDragons);
        login["deviceName"] = Environment.MachineName;
        login["scores"] = JsonHelper.ToJsonArray(player.onlineScores);
        login["osVersion"] = DeviceInfo.System;
        login["progress"] = progress.GetGameProgressJson();
        login["playerLevel"] = data.level;
        if (data.prestige > 0) login["prestigeLevel"] = data.prestigeLevel;
        login["name"] = data.name;
        login["avatar"] = data.avatarData.ToDto(data.prestige).AsDict();
        login["numOfDaysPlaying"] = data.numOfDaysPlaying;

        var heroes = data.characters.ConvertAll(hero => (hero.serialId, Kind: DataLoader.gamesStaticData.CharactersBaseData.GetCharacterBaseById(hero.baseId)));
        // The pattern matches only a list with at least one element, so the key is missing when
        // all characters are heroes.
        if (heroes.FindAll(hero => hero.Kind.type != CharacterTypes.CharacterTypeHero) is [_, ..] faulty)
            login["faultyCharacters"] = string.Join("; ",
                faulty.Select(hero => $"{hero.Kind.displayName} (serialId: {hero.serialId}, baseId: {hero.Kind.id}, type: {hero.Kind.type})"));

        foreach (var type in Enum.GetValues<IPlayerEnergyManager.EnergyType>())
        {
            // The manager is looked up inside the lambda, so that AddEnergy also catches an
            // exception from the lookup.
            AddEnergy(login, $"curr{type}Energy", () => energies.GetEnergyManager(type).EnergyRemaining);
            AddEnergy(login, $"curr{type}EnergyCap", () => energies.GetEnergyManager(type).EnergyCap);
        }
        foreach (var currency in SummonCurrencyInfo.All.Where(one => one.LoginName != null).OrderBy(one => one.Currency))
        {
            // A currency without a counter is sent as 0 tokens and 0 summons.
            var counter = data.summonCounters.GetValueOrDefault(currency.Currency);
            login[$"curr{currency.LoginName}SummonTokens"] = counter?.lifetimeTokensCount ?? 0;
            login[$"curr{currency.LoginName}Summons"] = counter?.lifetimeSummonsCount ?? 0;
        }
        // CountBy returns only rarities that occur, so a rarity without heroes has no key rather
        // than a 0.
        foreach (var (rarity, count) in heroes.CountBy(hero => hero.Kind.charValue)) login[$"heroes{rarity}Amount"] = count;
        if (pushToken != "") login["pushToken"] = pushToken;
    }

    static void AddEnergy(Dictionary<string, object?> login, string key, Func<int> read)
    {
        // Written before the read, so that the key is there with 0 even if the read throws.
        login[key] = 0;
        try { login[key] = read(); }
        catch (Exception e) { VududuzLogger.LogReportedException(e, key); }
    }
}
