/*
 * Prints what it costs to level heroes and dragons to the maximum, counts the draws of ability
 * upgrades, and times two altars. The constructor starts a headless game and loads the kingdom;
 * all steps share its player and container. The times for the dragon altar come from the view
 * model alone, while those for the hero altar go through the screen and include frames of the
 * game. The hero altar comes last, and only this step fills the roster up to 500.
 */
using Engine.Platform;
using Game.Altars;
using Game.Characters;
using Game.Characters.Definitions;
using Game.Characters.Growth;
using Game.Players;
using Game.Rewards.Items;
using Game.Screens;
using Game.Shell;
using Game.StaticData;
using Game.StaticData.Economy;
using Infrastructure.Chance;
using Infrastructure.Wiring;
using Tests;
using Tests.Altars;
using static SceneTime;

/// Measures the altars with a large army, and what it costs to level a hero to the maximum. Frames are measured without rendering.
sealed class AltarsTime
{
    const int Heroes = 500, Offered = 100, Rounds = 20, Draws = 100_000, Settling = 60, Tomes = 8;
    readonly HeadlessHost game = new();
    readonly Container kingdom;
    readonly IPlayer player;

    /// <summary>
    /// Begin gives the services that load the kingdom; the container that the loading returns is
    /// what the other methods ask for their objects.
    /// </summary>
    AltarsTime()
    {
        (var services, player) = GrownKingdom.Begin(game);
        player.AddCharacterToPlayer(services.Get<ICharacterFactory>().CreateWithBaseInitials(RealContent.IdOf("pip"), player), muteEvent: true);
        player.IncreaseLevelTo(100);
        kingdom = game.Run(() => services.Get<IGameSceneManager>().LoadKingdomScene())!;
        player.AddGold(10_000_000);
    }

    [Benchmark("altars", "measures previews, selection and buttons of the altars with 500 heroes, and prints the costs of the maximum level")]
    public static void Print()
    {
        var altars = new AltarsTime();
        altars.TellCosts();
        altars.Draw();
        altars.Fill();
        altars.Press();
    }

    void TellCosts()
    {
        var economy = DataLoader.GameEconomyData;
        var kinds = DataLoader.gamesStaticData.CharactersBaseData.InitializedCharactersBaseDatas.Where(kind => kind.IsDragon || kind.type == CharacterTypes.CharacterTypeHero);
        // The first kind of each rarity stands for the others, once for heroes and once for
        // dragons, so the skill steps are those of this one kind.
        foreach (var kind in kinds.DistinctBy(kind => (kind.IsDragon, kind.Rarity)).OrderBy(kind => (kind.IsDragon, kind.Rarity.RarityIndex())))
        {
            var (rarity, steps) = (kind.Rarity, (kind.characterAbilities ?? []).Sum(ability => ability.Upgrades.Count));
            // The highest level has no next one, so its experience isn't added: with a maximum of
            // 100, levels 1 to 99 are summed.
            var xp = Enumerable.Range(1, (kind.IsDragon ? CharacterGrowthTables.HIGHEST_DRAGON_LEVEL : CharacterGrowthTables.HIGHEST_HERO_LEVEL) - 1)
                .Sum(level => CharacterProgressionConfig.GetLevelConfig(level, kind.IsDragon).XpForNextLevel);
            var skills = steps * (kind.IsDragon ? economy.dragonAbilityUpgradeCostPerCharacterRarity : economy.abilityUpgradeCostPerCharacterRarity)[rarity];
            var (goods, gold) = kind.IsDragon ? DragonRanks(rarity) : HeroRanks(kind);
            Console.WriteLine($"{rarity} {(kind.IsDragon ? "dragon" : "hero")}: {xp:N0} experience, {goods}, {steps} skill steps, {gold + skills:N0} gold for ranks and skills");
        }

        (string, float) DragonRanks(ObjectRarity rarity)
        {
            var ranks = Enumerable.Range(1, DragonUpgradeCosts.MaxRank).Select(economy.dragonUpgradeCosts.GetCostPerRarity(rarity).GetCostPerRank).ToList();
            return ($"{ranks.Sum(rank => rank.shardsCost):N0} shards", ranks.Sum(rank => rank.goldCost));
        }

        (string, float) HeroRanks(CharacterBaseData kind)
        {
            var ranks = CharacterGrowthTables.Ranks.configs.SkipLast(1).ToList();
            // A kind that may not ascend costs no potions. Others are converted to the lowest
            // type, three for one at each step: 2 potions of a type with the value 2 count as 2 *
            // 9 = 18.
            var potions = CharacterGrowthTables.Ascensions.configs.SkipLast(1).Where(_ => kind.ShouldAllowAscension).Select(step => step.CostForNextLevelPerRarity[kind.Rarity]!)
                .Sum(cost => cost.classedPotionsNeeded * Math.Pow(3, (int)cost.classedPotionType) + cost.couragePotionsNeeded * Math.Pow(3, (int)cost.couragePotionType));
            return ($"{ranks.Sum(rank => rank.SacrificesForNextLevel)} souls, {potions:N0} potions as lesser ones",
                ranks.Sum(rank => rank.GoldCost) * economy.rankUpGoldCostMultiplierPerRarityMap[kind.Rarity]);
        }
    }

    /// Upgrades a random ability of many heroes and prints how often each one was selected.
    void Draw()
    {
        var hero = kingdom.Get<ICharacterFactory>().CreateCharacterForPreview(RealContent.IdOf("seraphine"), rank: 4, level: 61, ascension: 0);
        var drawn = Enumerable.Range(1, Draws).CountBy(serialId =>
        {
            // Each draw starts without upgrades, as earlier ones could change the odds. The serial
            // number goes into the seed, so each draw has its own seed, the same in each run.
            hero.Data.AbilityUpgrades.Clear();
            using (GameRandom.ScopedOverride(RollSeed.For("bench", RollDomain.AbilityUpgrade, serialId, ordinal: 0))) return hero.UpgradeRandomAbility()!;
        });
        Console.WriteLine($"percent of {Draws:N0} ability draws: {string.Join(", ", drawn.Select(share => $"{100.0 * share.Value / Draws:0.0}"))}");
    }

    void Fill()
    {
        player.AddItemToInventory(PurchaseableItemTypes.DragonFood, ConsumableItemSystem.ColorAndSizeToDragonFoodItemId(DragonFoodColor.Blue, DragonFoodSize.Tiny), 10_000);
        var altar = new DragonLevelUpAltarViewModel(kingdom.Get<AltarDependencies>());
        altar.SetTargetCharacter(Welcome("rime", rank: 6, level: 1));
        // ToList runs all rounds here. The next line reads the altar's levels and foods before it
        // asks for the median, and would otherwise see an altar that isn't filled yet.
        var times = Enumerable.Range(0, Rounds).Select(_ => Time(() => altar.AutoFill(100))).ToList();
        Console.WriteLine($"milliseconds to fill up to level {1 + altar.AdditionalLevels} with {altar.SacrificesCount:N0} tiny foods: {Median(times):0.00}");
    }

    void Press()
    {
        player.Stock(1000);
        var (stack, tomes, presses) = (kingdom.Get<IScreensStackManager>(), new List<double>(), new List<double>());
        // A press sacrifices heroes, so each round fills the roster again before it opens the
        // altar, and closes the screens that the last round left.
        for (var round = 0; round < Rounds; round++)
        {
            stack.CloseAllScreens();
            while (player.AllCharacters.Count < Heroes) Welcome("pip", rank: 1, level: 1);
            game.Run(() => kingdom.Get<AltarsUIController>().Open(new(AltarType.LevelUp, Welcome("seraphine", rank: 3, level: 31))));
            var view = (AltarsView)stack.TopScreen!;
            while (view.stage.targetCharacterElement.heroHolder.Animations is null) DrawingTime.Step(game);
            // The altar's hero has his animations by now; some more frames pass so that the rest
            // of the opening doesn't count in the times.
            for (var frame = 0; frame < Settling; frame++) DrawingTime.Step(game);
            var altar = view.ShownAltar!;
            tomes.AddRange(Enumerable.Range(0, Tomes).Select(_ => Time(() => InFrame(altar.Items[0].UseItem))));
            // The list is a copy, so a press can't disturb the enumeration. The target has rank 3
            // and isn't among the offered heroes.
            foreach (var hero in player.AllCharacters.Where(hero => hero.Rank == 1 && !hero.IsSacrificeLocked()).Take(Offered).ToList()) altar.OnCharacterPressed(hero);
            // Lasts from the click until the popup of the completed sacrifice is on top, over as
            // many frames as that takes.
            presses.Add(Time(() =>
            {
                InFrame(view.actionView.ctaButton.Click);
                while (stack.TopScreen is not SacrificeCompletePopupView) DrawingTime.Step(game);
            }));
        }
        Console.WriteLine($"milliseconds for one tome more, with its frame: {Median(tomes):0.0}, the first time {tomes[0]:0}");
        Console.WriteLine($"the first press, with its pictures: {presses[0]:0} ms");
        Console.WriteLine($"milliseconds for a press at the altar: {Median(presses):0.0}");
    }

    /// <summary>
    /// Posts the action to the game's loop, so that it runs within the frame that is stepped next,
    /// and its time includes this frame.
    /// </summary>
    void InFrame(Action action)
    {
        game.Scene.Loop.Post(_ => action(), null);
        DrawingTime.Step(game);
    }

    ICharacter Welcome(string name, int rank, int level) => player.Welcome(kingdom.Get<ICharacterFactory>(), name, rank, level);
}
