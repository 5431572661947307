/*
 * Presses the real altars of a test household and checks them like an accountant. One test makes
 * ten thousand successful upgrades from a seeded random: Press takes the Books, Promise changes
 * that copy to what the altar shows, and after the upgrade Differences compares it with new Books.
 * At fixed counts Restart first replaces the household by one that starts from a copy of its disk,
 * so the comparison then covers only what was saved. The other test draws abilities twice from the
 * same saved state and expects the same sequence.
 */
using Engine;
using Game.Altars;
using Game.Characters;
using Game.Characters.Growth;
using Game.Players;
using Game.Rewards.Items;
using Game.StaticData;
using Tests.Players;
using Tests.Saves;
using Xunit;
using static Game.Rewards.Items.ConsumableItemSystem;

namespace Tests.Altars;

/// Random upgrades at all seven altars, with the game killed in between. The result must be as promised, and exactly the offered materials are used.
public sealed class LedgerTests : IDisposable
{
    /// <summary>
    /// A kill is due when the count of successes is a multiple of BetweenKills, so 10,000 / 200 =
    /// 50 upgrades are checked after a restart. Heroes is the size to which Replenish refills the
    /// army.
    /// </summary>
    const int Upgrades = 10_000, BetweenKills = 200, Heroes = 12;

    static readonly string[] heroNames = ["pip", "aldric", "kaya", "seraphine"], dragonNames = ["ember", "rime", "moss", "dusk"];

    readonly FrameLoop frameLoop = new();
    /// <summary>
    /// Successful upgrades by the type of the altar, to show that the random choice has reached
    /// them all.
    /// </summary>
    readonly Dictionary<Type, int> done = [];
    /// <summary>
    /// Always the disk of the current home: Restart replaces both together. xUnit makes a new
    /// instance of the class per test, so no test sees the disk of another.
    /// </summary>
    FakeDisk disk = new();
    Household home = null!;
    Random random = null!;

    IPlayer Player => home.Player;

    public void Dispose() => home.Dispose();

    [Fact]
    public void The_books_balance()
    {
        (random, home) = (new(Seed: 1), new(disk, content: RealContent.Tables, frameLoop: frameLoop));
        Player.IncreaseLevelTo(70);
        // Stock leaves out the Mega items, so these are added separately below.
        Player.Stock(50_000);
        Player.AddItemToInventory(PurchaseableItemTypes.MegaXpTome, ITEM_ID_MEGA_XP_TOME, 1000);
        Player.AddItemToInventory(PurchaseableItemTypes.MegaHeroSoul, ITEM_ID_MEGA_HERO_SOUL, 1000);
        // The header has no increment, as only a successful Press counts. A kill that is due
        // therefore stays due until an upgrade succeeds.
        for (var count = 0; count < Upgrades;)
        {
            Replenish();
            var forDragons = random.Next(2) == 0;
            var altar = Any(home.Get<AltarDependencies>().CreateAltars(forDragons));
            altar.SetTargetCharacter(Any(forDragons ? Player.AllDragons : Player.AllCharacters));
            // A blocked target is removed one time in four, and Replenish then makes room for a
            // new one. Otherwise it is pressed all the same, to check that a refused upgrade
            // changes nothing.
            if (altar.BlockReason is not null && random.Next(4) == 0) Player.RemoveCharacterFromPlayer(altar.TargetCharacter!, force: true);
            else if (Press(altar, isKilledAfter: count % BetweenKills == 0)) count++;
        }
        // Exactly seven types must have more than 10,000 / 100 = 100 upgrades each, or the test
        // would pass with an altar hardly tried.
        Assert.Equal(7, done.Count(altar => altar.Value > Upgrades / 100));
    }

    [Fact]
    public void Starting_again_draws_the_same_abilities()
    {
        home = new(disk, content: RealContent.Tables, frameLoop: frameLoop);
        Player.Stock(20);
        Player.AddGold(1_000_000);
        var serialId = Player.Welcome(home.Get<ICharacterFactory>(), "seraphine", rank: 6, ascension: 6).SerialId;
        home.Saves.Save();
        // The first draws go on writing to the current disk, so the state before them has to be
        // copied now.
        var before = Settled().Copy();
        var first = DrawAll();
        Restart(before);

        Assert.Equal(first, DrawAll());
        // Two empty or constant lists would be equal too, so the draws must contain at least three
        // different abilities.
        Assert.True(first.Distinct().Count() > 2);

        List<string> DrawAll()
        {
            // Altar and character are looked up again in each run, because Restart has replaced
            // the household. Only the serial ID carries over.
            var (altar, drawn) = (new AbilitiesAltarViewModel(home.Get<AltarDependencies>()), new List<string>());
            // The loop presses the scroll before each draw and ends when the press is refused or
            // the upgrade returns null.
            altar.SetTargetCharacter(Player.GetCharacterBySerialId(serialId));
            while (altar.OnScrollPressed(0) && altar.PerformCharacterUpgrade() is { } result) drawn.Add(result.UpgradedAbility!.AbilityFixedData.Id);
            return drawn;
        }
    }

    void Replenish()
    {
        var factory = home.Get<ICharacterFactory>();
        if (Player.gold < 200_000) Player.AddGold(random.Next(400_000));
        while (Player.AllCharacters.Count < Heroes)
        {
            // The upper bound of Next is exclusive, so ranks are 1 to 4. Without a level, Welcome
            // gives the last one of the rank; the alternative is its first.
            var rank = random.Next(1, 5);
            var hero = Player.Welcome(factory, Any(heroNames), rank, level: random.Next(2) == 0 ? null : CharacterProgressionConfig.GetRankConfig(rank, isDragon: false).BaseLevel);
            // Gives Press locked heroes to offer, which must never end up among the sacrificed.
            hero.Data.isSacrificeLocked = random.Next(4) == 0;
        }
        // Dragons are restored by name and before the shards are given, since Any needs at least
        // one.
        foreach (var name in dragonNames.Where(name => !Player.HasCharacterInArmy(RealContent.IdOf(name)))) Player.Welcome(factory, name, level: 1);
        Player.AddHeroShards(Any(Player.AllDragons).BaseId, random.Next(30));
    }

    /// <summary>
    /// Returns whether an upgrade was made. Up to seven random presses come first, and some may
    /// have no effect or take back an earlier one.
    /// </summary>
    bool Press(BaseAltarViewModel altar, bool isKilledAfter)
    {
        for (var i = random.Next(8); i > 0; i--)
            if (random.Next(3) == 0 && Any(Player.AllCharacters) is var hero && hero != altar.TargetCharacter) altar.OnCharacterPressed(hero);
            else if (altar is AbilitiesAltarViewModel abilities) abilities.OnScrollPressed(random.Next(abilities.RelevantScrollsCount));
            else if (altar.Items.Count > 0 && Any(altar.Items) is { IsPlusButtonInteractable: true } item)
                if (!item.IsMega) item.UseItem();
                else if (random.Next(10) == 0) altar.UseAlone(item);

        var (tomeCount, isPossible) = (Books(), altar.ShouldCtaBeInteractable && altar.DoesPlayerHaveEnoughGold);
        // Without a promise the books stay as they were, so a refused press must leave everything
        // unchanged.
        if (isPossible) Promise(altar, tomeCount);
        Assert.DoesNotContain(altar.SacrificedCharacters, hero => hero.IsSacrificeLocked());
        if (isKilledAfter) Settled();                             // so that only the altar's own save can contain the changes
        Assert.Equal(isPossible, altar.PerformCharacterUpgrade() is not null);
        // After a kill this comparison waits for the restarted household, as the one in memory
        // would prove nothing about the save.
        if (!isPossible || !isKilledAfter) Assert.Empty(Differences(tomeCount));
        if (!isPossible) return false;

        done[altar.GetType()] = done.GetValueOrDefault(altar.GetType()) + 1;
        if (!isKilledAfter) return true;
        // The copy is made before Restart disposes the old household, so nothing written during
        // disposal can get into it.
        Restart(Settled().Copy());
        Assert.Empty(Differences(tomeCount));
        return true;
    }

    /// Records what the altar shows before the button is pressed.
    static void Promise(BaseAltarViewModel altar, Dictionary<(string, int), long> tomeCount)
    {
        // Must run before the upgrade, because the levels, ranks and costs are read from the
        // target as it still is.
        var (target, id) = (altar.TargetCharacter!, altar.TargetCharacter!.SerialId);
        tomeCount[("gold", 0)] -= altar.GoldCost;
        // The indexer throws for a missing key, so each item shown needs an entry in the books,
        // even if none of it is used.
        foreach (var item in altar.Items) tomeCount[("item", item.ItemId)] -= item.ItemsUsed;
        // Sacrificed characters must be gone afterwards; any value still found for them shows up
        // as a difference.
        foreach (var entry in altar.SacrificedCharacters.SelectMany(Entries)) tomeCount.Remove(entry.Key);
        switch (altar)
        {
            case ExperienceAltarViewModel { CurrentXpParams: var (levels, xp) }:
                tomeCount[("level", id)] += levels;
                // At the last level no XP remains. With 30 XP, a gain of 0 levels and 50 XP
                // promises 80, while 3 levels and 50 XP promise just 50, as the rest counts from
                // the new level.
                tomeCount[("xp", id)] = target.Level + levels == target.MaxLevel ? 0 : levels == 0 ? tomeCount[("xp", id)] + xp : xp;
                break;
            case RankUpAltarViewModel:
                // The level falls to the first one of the new rank. XP has no new promise here, so
                // it must stay the same.
                var rank = altar.Items.IsMegaUsed ? 6 : target.Rank + 1;
                (tomeCount[("rank", id)], tomeCount[("level", id)]) = (rank, CharacterProgressionConfig.GetRankConfig(rank, isDragon: false).BaseLevel);
                break;
            case DragonRankUpAltarViewModel:
                tomeCount[("rank", id)]++;
                // Shards are booked by the base ID, not by the serial ID, and the price is that of
                // the next rank.
                tomeCount[("shards", target.BaseId)] -= DataLoader.GameEconomyData.dragonUpgradeCosts.GetCostPerRarity(target.Rarity).GetCostPerRank(target.Rank + 1).shardsCost;
                break;
            case AscensionAltarViewModel ascension:
                tomeCount[("ascension", id)]++;
                foreach (var potion in ascension.Potions) tomeCount[("item", potion.ItemId)] -= potion.Amount;
                break;
            case AbilitiesAltarViewModel { ChosenScroll: var scroll }:
                tomeCount[("abilities", id)]++;
                // The pattern also matches without a scroll. Then no item is booked, only the
                // sacrifices removed above.
                if (scroll is { } rarity) tomeCount[("item", target.IsDragon ? DragonsSkillCurrencyRarityToItemId(rarity) : SkillScrollRarityToItemId(rarity))]--;
                break;
        }
    }

    /// <summary>
    /// Amounts by kind and ID, all as long so that they compare directly. The constructor throws on
    /// a duplicate key, so two rows for one item would fail the test.
    /// </summary>
    Dictionary<(string, int), long> Books() => new(
    [
        new(("gold", 0), Player.gold),
        .. Player.data.consumableItems.Select(item => KeyValuePair.Create(("item", item.itemID), (long)item.itemAmount)),
        .. Player.data.ShardsPerCharacterId.Select(shards => KeyValuePair.Create(("shards", shards.Key), (long)shards.Value)),
        .. Player.AllCharacters.Concat(Player.AllDragons).SelectMany(Entries),
    ]);

    /// <summary>
    /// Books adds these keys and Promise removes them, so a new value here is covered in both.
    /// </summary>
    static KeyValuePair<(string, int), long>[] Entries(ICharacter one) =>
    [
        new(("level", one.SerialId), one.Level), new(("xp", one.SerialId), one.ExperienceTowardsNextLevel), new(("rank", one.SerialId), one.Rank),
        new(("ascension", one.SerialId), one.AscensionLevel), new(("abilities", one.SerialId), one.TotalAbilityUpgrades),
    ];

    /// <summary>
    /// Goes through the keys of both sides and reads a missing one as 0. An item used up may thus
    /// stay with amount 0 or disappear, but an unexpected character is found by its level.
    /// </summary>
    string[] Differences(Dictionary<(string, int), long> promised)
    {
        var real = Books();
        return [.. from key in promised.Keys.Union(real.Keys)
                   where promised.GetValueOrDefault(key) != real.GetValueOrDefault(key)
                   select $"{key}: {real.GetValueOrDefault(key)}, promised {promised.GetValueOrDefault(key)}"];
    }

    /// <summary>
    /// Steps at least one frame before it asks, then goes on until all is written. Returns the live
    /// disk, so a caller that wants to keep the state must copy it.
    /// </summary>
    FakeDisk Settled()
    {
        do frameLoop.Step(0);
        while (!home.Saves.IsAllWritten);
        return disk;
    }

    void Restart(FakeDisk left)
    {
        Settled();
        home.Dispose();
        home = new(disk = left, content: RealContent.Tables, frameLoop: frameLoop);
    }

    /// <summary>
    /// Throws on an empty list. Each call takes one number from the seeded random, so another call
    /// changes all later choices.
    /// </summary>
    T Any<T>(IReadOnlyList<T> things) => things[random.Next(things.Count)];
}
