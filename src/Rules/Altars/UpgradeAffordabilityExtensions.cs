using Game.Characters;
using Game.Characters.Growth;
using Game.Heroes.Lists;
using Game.Players;
using Game.Rewards.Items;
using Game.StaticData;
using Game.Wording;
using static Game.Rewards.Items.ConsumableItemSystem;

namespace Game.Altars;

/// Checks whether the player has the tomes, souls, potions or spare heroes for upgrading a character at an altar. Gold isn't checked.
public static class UpgradeAffordabilityExtensions
{
    extension(IPlayer player)
    {
        /// True if the player has something to give at the altar for levelling up a hero: experience tomes, or more heroes than fit into a party.
        public bool HasOfferingToLevelUp => player.AllCharacters.Count > IPlayer.PARTY_MAX_SIZE
            || CharacterClassesExtensions.VALUES.Any(characterClass =>
                player.itemAmount(PurchaseableItemTypes.XpTome, XpTomeItemIdForCharacterClass(characterClass)) > 0);

        /// True if the player can raise the character's rank with ordinary souls and spare heroes of the required rank. Ignores Mega souls, which raise a
        /// hero to the highest rank at once.
        public bool HasEnoughResourcesToRankUp(ICharacter character)
        {
            var rank = CharacterProgressionConfig.GetRankConfig(character.Rank, character.IsDragon);
            if (character.Rank >= GameConsts.Characters.MAX_RANK) return false;
            var missing = rank.SacrificesForNextLevel - player.itemAmount(PurchaseableItemTypes.HeroSoul, HeroSoulItemIdForRank(rank.SacrificeRank));
            for (var i = 0; missing > 0 && i < player.AllCharacters.Count; i++)
                if (player.AllCharacters[i] is var other && other != character && other.Rank == rank.SacrificeRank && !other.IsSacrificeLocked()) missing--;
            return missing < 1;
        }

        public bool HasEnoughResourcesToAscend(ICharacter character)
            => AscensionPotionsUtils.GetPotionItemRefs(character) is var (classPotion, couragePotion) && classPotion.IsHeldBy(player)
                && couragePotion.IsHeldBy(player);

        /// True if the player has something for upgrading the character's abilities: another copy of him, or a scroll (for dragons a dragon tooth) of the
        /// character's rarity or a higher one.
        public bool HasEnoughResourcesToUpgradeAbility(ICharacter character)
            => ObjectRarityExtension.OBJECT_RARITY_ORDER.Any(rarity => rarity.IsRarerOrEqual(character.Rarity)
                    && player.GetInventoryAbilityUpgradeItemAmount(character, rarity) > 0)
                || player.AllCharacters.Any(other => other.BaseId == character.BaseId && other.SerialId != character.SerialId);

        /// The total experience that the dragon would get from all the food of its colour that the player has.
        public int XpInFoodFor(ICharacter dragon) => (int)Math.Min(int.MaxValue, Enum.GetValues<DragonFoodSize>().Sum(size =>
            (long)DataLoader.GameEconomyData.DragonFoodXpValues.Get(size) * player.FoodFor(dragon, size)));

        /// The largest size of food that the player has. The smallest size if he has none.
        public DragonFoodSize LargestFoodFor(ICharacter dragon) => Enum.GetValues<DragonFoodSize>().LastOrDefault(size => player.FoodFor(dragon, size) > 0);

        int FoodFor(ICharacter dragon, DragonFoodSize size)
            => player.itemAmount(PurchaseableItemTypes.DragonFood, ColorAndSizeToDragonFoodItemId(dragon.ClassId.ToDragonFoodColor(), size));

        /// The number of items that the player has for upgrading the character's abilities: skill scrolls for a hero, dragon teeth for a dragon. 0 for
        /// rarities below rare, which have no such items.
        public int GetInventoryAbilityUpgradeItemAmount(ICharacter character, ObjectRarity rarity)
            => rarity.IsLessRare(ObjectRarity.Rare) ? 0
                : character.IsDragon ? player.itemAmount(PurchaseableItemTypes.DragonSkillCurrency, DragonsSkillCurrencyRarityToItemId(rarity))
                : player.itemAmount(PurchaseableItemTypes.SkillScroll, SkillScrollRarityToItemId(rarity));
    }

    extension(ICharacter character)
    {
        public bool CanAscend => character is { HasMoreAscendLevels: true, BaseData.ShouldAllowAscension: true };
    }

    extension(IReadOnlyList<AltarItemCellViewModel> items)
    {
        public bool IsMegaUsed => items.Any(item => item is { IsMega: true, ItemsUsed: > 0 });
        public int PlainUsed => items.Sum(item => item.IsMega ? 0 : item.ItemsUsed);
    }
}
