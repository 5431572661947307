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
    static readonly (SummonCurrency Currency, string Name)[] summonNames =
    [
        (SummonCurrency.COMMON, "Common"), (SummonCurrency.UNCOMMON, "Uncommon"), (SummonCurrency.PREMIUM, "Premium"), (SummonCurrency.VALOR, "Valor"),
        (SummonCurrency.DRAGON_COMMON, "DragonCommon"), (SummonCurrency.DRAGON_FEATURED, "DragonFeatured"),
        (SummonCurrency.DRAGON_HALLOWEEN, "DragonHalloween"),
        (SummonCurrency.DRAGON_CHRISTMAS, "DragonChristmas"), (SummonCurrency.DRAGON_ICE, "DragonIce"), (SummonCurrency.DRAGON_EASTER, "DragonEaster"),
        (SummonCurrency.DRAGON_MAY, "DragonMothersMay"), (SummonCurrency.DRAGON_SOLAR_TOWER, "DragonSolarTower"), (SummonCurrency.DRAGON_OASIS, "DragonOasis"),
        (SummonCurrency.DRAGON_TAINTED_FALL, "DragonTaintedFall"), (SummonCurrency.HERO_POOL, "HeroPool"),
        (SummonCurrency.DRAGON_CHRISTMAS_2026, "DragonChristmas2026"),
    ];

    public void Fill(Dictionary<string, object?> login, IPlayer player, string pushToken)
    {
        var data = player.data;
        login["time"] = clock.Now.toTimestamp();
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
        if (heroes.FindAll(hero => hero.Kind.type != CharacterTypes.CharacterTypeHero) is [_, ..] faulty)
            login["faultyCharacters"] = string.Join("; ",
                faulty.Select(hero => $"{hero.Kind.displayName} (serialId: {hero.serialId}, baseId: {hero.Kind.id}, type: {hero.Kind.type})"));

        foreach (var type in Enum.GetValues<IPlayerEnergyManager.EnergyType>())
        {
            AddEnergy(login, $"curr{type}Energy", () => energies.GetEnergyManager(type).EnergyRemaining);
            AddEnergy(login, $"curr{type}EnergyCap", () => energies.GetEnergyManager(type).EnergyCap);
        }
        foreach (var (currency, name) in summonNames)
        {
            var counter = data.summonCounters.GetValueOrDefault(currency);
            login[$"curr{name}SummonTokens"] = counter?.lifetimeTokensCount ?? 0;
            login[$"curr{name}Summons"] = counter?.lifetimeSummonsCount ?? 0;
        }
        foreach (var (rarity, count) in heroes.CountBy(hero => hero.Kind.charValue)) login[$"heroes{rarity}Amount"] = count;
        if (pushToken != "") login["pushToken"] = pushToken;
    }

    static void AddEnergy(Dictionary<string, object?> login, string key, Func<int> read)
    {
        login[key] = 0;
        try { login[key] = read(); }
        catch (Exception e) { VududuzLogger.LogReportedException(e, key); }
    }
}
