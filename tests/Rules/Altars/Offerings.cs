/*
 * Equips a player for the altar tests through two extension methods. Stock adds to the inventory
 * by the item IDs that the game's own conversions give, and Welcome creates a character from the
 * real content and puts it into the player's reserves. Amounts add up when Stock is called again.
 */
using Game.Characters;
using Game.Characters.Growth;
using Game.Players;
using Game.Rewards.Items;
using static Game.Rewards.Items.ConsumableItemSystem;

namespace Tests.Altars;

static class Offerings
{
    extension(IPlayer player)
    {
        /// Adds this amount of all materials for altars, except for the Mega items.
        public void Stock(int amount)
        {
            // Goes through classes, ranks, sizes and colours as the game defines them, so that an
            // altar does not refuse for want of an ordinary material.
            foreach (var classId in CharacterClassesExtensions.VALUES) player.AddItemToInventory(PurchaseableItemTypes.XpTome, XpTomeItemIdForCharacterClass(classId), amount);
            for (var rank = 1; rank <= 5; rank++) player.AddItemToInventory(PurchaseableItemTypes.HeroSoul, HeroSoulItemIdForRank(rank), amount);
            foreach (var potion in from kind in Enum.GetValues<PotionClass>() from size in Enum.GetValues<PotionType>() select PotionClassAndTypeToItemId(size, kind))
                player.AddItemToInventory(PurchaseableItemTypes.Potion, potion, amount);
            foreach (var food in from color in Enum.GetValues<DragonFoodColor>() from size in Enum.GetValues<DragonFoodSize>() select ColorAndSizeToDragonFoodItemId(color, size))
                player.AddItemToInventory(PurchaseableItemTypes.DragonFood, food, amount);
            foreach (var rarity in (ObjectRarity[])[ObjectRarity.Rare, ObjectRarity.Epic, ObjectRarity.Legendary])
            {
                player.AddItemToInventory(PurchaseableItemTypes.SkillScroll, SkillScrollRarityToItemId(rarity), amount);
                player.AddItemToInventory(PurchaseableItemTypes.DragonSkillCurrency, DragonsSkillCurrencyRarityToItemId(rarity), amount);
                // Some rarities may have no joker shard, so the game is asked before the ID is
                // built.
                if (IsDragonRarityHasJokerShard(rarity)) player.AddItemToInventory(PurchaseableItemTypes.JokerShard, DragonJokerShardRarityToItemId(rarity), amount);
            }
        }

        /// By default, the hero has the last level of the rank.
        public ICharacter Welcome(ICharacterFactory factory, string name, int rank = 1, int? level = null, int ascension = 0)
        {
            // The definition tells whether the name belongs to a dragon, which decides whose rank
            // table gives the default level.
            var definition = RealContent.Tables.CharactersBaseData.GetCharacterBaseById(RealContent.IdOf(name));
            var character = factory.CreateCharacter(
                definition.id, level ?? CharacterProgressionConfig.GetRankConfig(rank, definition.IsDragon).MaxLevel, player, rank, ascension, shouldCacheStats: false);
            // Returns the same object that the player now owns, so a caller can still change it,
            // for example to lock it.
            player.AddCharacterToPlayer(character, muteEvent: true, forceToReserves: true);
            return character;
        }
    }
}
