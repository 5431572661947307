/*
 * Upgrades the lord's pupils one after another at each altar, then equips them, and sells surplus
 * artifacts last, when the good pieces are already worn. SpareHeroes decides who may be
 * sacrificed, and both GiveWeakest and Offer take their victims from it. Other habits use the
 * public methods, so a change here also affects dragons and fusions.
 */
using Game.Altars;
using Game.Artifacts;
using Game.Campaign;
using Game.Characters;
using Game.GetMore;
using Game.Heroes.Lists;
using Game.Missions;
using Game.Talents;

namespace Tests.Years;

/// Upgrades the best five heroes with everything available, and sacrifices others for them.
sealed class HeroesHabit : Habit
{
    /// <summary>
    /// The first two are positions in the list of the strongest, up to which heroes are kept.
    /// MaxKept also limits how many are sacrificed at once for experience.
    /// </summary>
    const int MaxKept = 12, KeptOfPlain = 6, KeptTwins = 2, Helpers = 3, ShareForGear = 8;

    public override int Order => 40;

    public override void Visit(Lord lord) => lord.Manor.Do(() =>
    {
        var altars = lord.Get<AltarDependencies>();
        var pupils = lord.Pupils;
        UnlockDoubles(lord);
        // While gold is saved, no hero is upgraded, but equipping and selling still take place.
        foreach (var hero in lord.IsSavingGold ? [] : pupils)
        {
            Level(lord, new LevelUpAltarViewModel(altars), hero);
            if (lord.IsOpen(UnlockItemType.RankUpAltar)) RankUp(lord, altars, hero);
            // A careless player only levels and ranks up his heroes.
            if (lord.Style.IsCareless) continue;
            while (lord.IsOpen(UnlockItemType.AscensionAltar) && Ascend(lord, new AscensionAltarViewModel(altars), hero)) { }
            Sharpen(new AbilitiesAltarViewModel(altars), hero);
            Teach(lord, hero);
        }
        foreach (var hero in pupils) Dress(lord, hero);
        SellRest(lord);
    });

    /// The game locks all epic heroes. From the third of a kind on, they are more useful at the altar.
    static void UnlockDoubles(Lord lord)
    {
        // Groups keep the order of strength, so the two strongest of a kind stay locked, and of
        // four alike the third and fourth are released. The state is toggled, so it must be
        // checked first, or unlocked heroes would become locked.
        foreach (var hero in lord.Strongest.Where(hero => hero.Rarity == ObjectRarity.Epic).GroupBy(hero => hero.BaseId).SelectMany(alike => alike.Skip(KeptTwins)))
            if (hero.Data.isSacrificeLocked) hero.ToggleSacrificeLockedState();
    }

    /// The most common heroes first. The first rare hero of each kind and locked epic ones are kept.
    static IEnumerable<ICharacter> SpareHeroes(Lord lord)
    {
        // The duplicates are counted once, but the filter runs only when the result is enumerated.
        // Callers therefore make a list before they sacrifice anyone.
        var (pupils, duplicates) = (lord.Pupils, lord.Player.AllCharacters.CountBy(hero => hero.BaseId).ToDictionary());
        // The index is the position among all heroes, not within a rarity: common ones are spare
        // from the seventh place on, rare and epic ones from the thirteenth. Rarities without a
        // case are never given away.
        return lord.Strongest.Where((hero, index) => !pupils.Contains(hero) && hero.Rarity switch
        {
            ObjectRarity.Common or ObjectRarity.Uncommon => index >= KeptOfPlain,
            ObjectRarity.Rare => index >= MaxKept && duplicates[hero.BaseId] > 1,
            ObjectRarity.Epic => index >= MaxKept && !hero.Data.isSacrificeLocked,
            _ => false,
        }).OrderBy(Lord.RarityOf).ThenBy(hero => hero.Power);
    }

    /// Sacrifices the weakest heroes for experience when the army is full.
    public static void GiveWeakest(Lord lord, int count, ICharacter? candidate = null)
    {
        var altar = new LevelUpAltarViewModel(lord.Get<AltarDependencies>());
        // Without a candidate, the first of the strongest who can still gain levels gets the
        // experience. If there is none, nobody is sacrificed.
        if ((candidate ?? lord.Strongest.FirstOrDefault(hero => hero.HasMoreLevels)) is not { } hero) return;
        // The target comes before the selection, because the altar is asked which heroes are
        // locked for it.
        altar.SetTargetCharacter(hero);
        var spares = SpareHeroes(lord).Where(spare => spare != hero && spare.Rank == 1 && !altar.ShouldHeroCellBeLocked(spare) && !spare.HasArtifacts);
        foreach (var spare in spares.Take(count).ToList()) altar.OnCharacterPressed(spare, ignoreFusion: true);
        altar.PerformCharacterUpgrade();
    }

    public static void Press(BaseAltarViewModel altar, ICharacter hero)
    {
        altar.SetTargetCharacter(hero);
        while (altar.PerformCharacterUpgrade() != null) { }
    }

    /// Raises a hero to the last level of his rank, and by one ascension.
    public static void Raise(Lord lord, ICharacter hero)
    {
        var altars = lord.Get<AltarDependencies>();
        Level(lord, new LevelUpAltarViewModel(altars), hero);
        // Heroes are only sacrificed if the tomes weren't enough for the last level.
        if (hero.HasMoreLevels) GiveWeakest(lord, MaxKept, hero);
        if (hero.AscensionLevel == 0 && lord.IsOpen(UnlockItemType.AscensionAltar)) Ascend(lord, new AscensionAltarViewModel(altars), hero);
    }

    static void Level(Lord lord, LevelUpAltarViewModel altar, ICharacter hero)
    {
        if (!hero.HasMoreLevels) return;
        altar.SetTargetCharacter(hero);
        var missing = hero.GetExperienceNeededForMaxLevel();
        foreach (var tomes in altar.Items.Cast<AllHeroesXpCellViewModel>().Where(item => !item.IsMega))
        {
            // Rounds up: for 250 missing points and 100 per tome, (250 + 99) / 100 gives 3. What
            // the tomes really yield is then subtracted, and never goes below zero, so later kinds
            // are set to 0 once nothing is missing.
            tomes.SetItemsUsed((missing + tomes.XpValuePerItem - 1) / tomes.XpValuePerItem);
            missing = Math.Max(0, missing - tomes.TotalXpGained);
        }
        altar.PerformCharacterUpgrade();
    }

    /// A rank-up requires other heroes of the same rank, so these are upgraded first.
    static void RankUp(Lord lord, AltarDependencies altars, ICharacter hero)
    {
        var altar = new RankUpAltarViewModel(altars);
        // The hero is offered first, and the loop ends as soon as that succeeds. Otherwise up to
        // three helpers are upgraded, and another attempt is only made if at least one of them
        // rose in rank. That also keeps the loop from running forever.
        for (var isStronger = true; isStronger && !hero.HasMoreLevels && !Offer(lord, altar, hero);)
        {
            isStronger = false;
            // Helpers with the highest level come first, as they have the least left to gain
            // before their own rank-up.
            foreach (var helper in SpareHeroes(lord).Where(helper => helper.Rank < hero.Rank && !altar.ShouldHeroCellBeLocked(helper) && !helper.HasArtifacts).OrderByDescending(helper => helper.Level).Take(Helpers).ToList())
            {
                Level(lord, new LevelUpAltarViewModel(altars), helper);
                if (helper.HasMoreLevels) GiveWeakest(lord, MaxKept, helper);
                if (!helper.HasMoreLevels && Offer(lord, altar, helper)) isStronger = true;
            }
        }
    }

    /// Souls first, then heroes.
    static bool Offer(Lord lord, RankUpAltarViewModel altar, ICharacter hero)
    {
        altar.SetTargetCharacter(hero);
        if (altar.BlockReason != null) return false;
        // Permission is asked again before each soul and each hero, so no more are offered than
        // the altar accepts.
        foreach (var souls in altar.Items.Where(item => !item.IsMega))
            while (altar.IsSacrificeAllowed && souls.ItemsUsed < souls.ItemsAvailable) souls.UseItem();
        foreach (var spare in SpareHeroes(lord).Where(altar.ShouldIncludeCharacter).ToList())
            if (altar.IsSacrificeAllowed) altar.OnCharacterPressed(spare, ignoreFusion: true);
        // The selection may still be too small. Null then tells the caller that the rank didn't
        // change.
        return altar.PerformCharacterUpgrade() != null;
    }

    static bool Ascend(Lord lord, AscensionAltarViewModel altar, ICharacter hero)
    {
        altar.SetTargetCharacter(hero);
        if (altar.BlockReason != null) return false;
        // Missing potions are provided before the upgrade is tried. Whether they suffice only
        // shows in the result below.
        foreach (var potion in altar.Potions) Mixer.Provide(lord, new PotionExchangeMixerItem(potion.Class), (ExchangeMixerItemType)potion.Type, potion.Amount);
        return altar.PerformCharacterUpgrade() != null;
    }

    public static void Sharpen(AbilitiesAltarViewModel altar, ICharacter hero)
    {
        do
        {
            // The target is set anew in each round, and a scroll is selected again if there is
            // one. The upgrade is tried at least once, even without scrolls.
            altar.SetTargetCharacter(hero);
            if (altar.RelevantScrollsCount > 0) altar.OnScrollPressed(0);
        }
        while (altar.PerformCharacterUpgrade() != null);
    }

    static void Teach(Lord lord, ICharacter hero)
    {
        var talents = lord.Get<ITalentsManager>();
        if (talents.GetTalents(hero, TalentTreeViewMode.Edit) is not { } tree) return;
        for (var tier = 0; tier < tree.TierCount; tier++)
            foreach (var slot in tree.Row(tier))
            {
                if (slot.State == TalentTreeSlotState.Available) Mixer.Provide(lord, new TalentExchangeMixerItem(slot.Category), (ExchangeMixerItemType)slot.Costs.ItemType, slot.Costs.ItemAmount);
                // A free unlock is tried before a purchase. The break leaves the row, so each tier
                // gains at most one talent per visit.
                if (slot.Talent is { } talent && (talents.HandleFreeTalentUnlock(hero, talent, tier) || talents.HandleTalentPurchase(hero, talent, tier))) break;
            }
    }

    static void Dress(Lord lord, ICharacter hero)
    {
        var (operations, artifacts) = (lord.Get<ArtifactOperations>(), lord.Get<IPlayerArtifactsManager>());
        // Equipping happens for every pupil, while upgrades and glyphs are left out for those who
        // save gold or are careless.
        operations.AutoEquip(hero);
        if (lord.IsSavingGold || lord.Style.IsCareless) return;
        foreach (var serialId in hero.EquippedArtifacts.ToList())
            if (artifacts.GetArtifact(serialId) is { } piece)
            {
                // With 80000 gold, a step must cost less than 10000. The gold is read again for
                // each step, so the limit falls with every upgrade.
                while (piece.level < operations.GetMaxArtifactLevelForPlayerLevel() && operations.UpgradeGoldCost(piece, piece.level + 1) < lord.Player.gold / ShareForGear
                    && operations.Upgrade(piece, piece.level + 1) == ArtifactOperationError.None) { }
                Enchant(lord, piece);
            }
    }

    /// Uses the largest glyphs first.
    static void Enchant(Lord lord, ArtifactInstanceData piece)
    {
        var glyphs = lord.Get<IPlayerGlyphsManager>();
        // A stat that occurs twice is handled once, and a piece without modifiers is skipped. The
        // glyph's rank starts at that of the piece, or at the highest there is if that is lower.
        foreach (var stat in (piece.subModifiers ?? []).Select(modifier => modifier.GetFromCharacterModifier()).Distinct().ToList())
            for (var rank = Math.Min(piece.rank, GlyphsConfig.MAX_RANK); rank >= GlyphsConfig.MIN_RANK; rank--)
                while (glyphs.TryEnchant(piece, stat, rank, out _, out _, out _)) { }
    }

    static void SellRest(Lord lord)
    {
        var artifacts = lord.Get<IPlayerArtifactsManager>();
        // Sells once the unequipped artifacts take up half of the space, or earlier if a quest
        // asks for it.
        if (artifacts.UnequippedArtifactsCount < artifacts.MaxUnequippedArtifactsCount / 2 && !lord.Wishes.Any(quest => quest.questID == MissionType.CountSellArtifacts)) return;
        // Of 90 unequipped pieces, the 60 with the lowest rank are sold. The serial id settles
        // equal ranks, so the choice is the same each time.
        lord.Get<ArtifactOperations>().Sell([.. artifacts.Artifacts.Values.Where(piece => !piece.IsEquipped).OrderBy(piece => piece.rank).ThenBy(piece => piece.serialId).Take(artifacts.UnequippedArtifactsCount * 2 / 3)]);
    }
}
