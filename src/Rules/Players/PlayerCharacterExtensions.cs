/*
 * Answers questions about the player's heroes and dragons. Lookups by serial or base id use
 * CharactersLookupService, while those by status walk the whole army. The upgrade checks build on
 * each other: CanRankUpAnyHero filters with CanRankUpCharacter and passes the rest to
 * CanUpgradeStatsAnyHero, which leaves out heroes that IsCharacterLockedInStatus reports as
 * locked.
 */
using Game.Characters;
using Game.Characters.Growth;
using Infrastructure.Localization;
using Infrastructure.Logging;
using static Game.Wording.GameConsts.Characters;

namespace Game.Players;

public static class PlayerCharacterExtensions
{
    extension(IPlayer player)
    {
        public ICharacter? GetCharacterBySerialId(int serialId) => player.CharactersLookupService.CharactersBySerialId.Get(serialId);
        public bool HasCharacterInArmy(int baseId) => player.CharactersLookupService.CharactersByBaseId.ContainsKey(baseId);

        // Evaluated while it is walked, so copy the result before changing statuses in a loop.
        public IEnumerable<ICharacter> GetCharactersByStatus(CharacterWorldStatus status) => player.AllCharacters.Where(hero => hero.Status == status);

        /// The characters in the player's main party if `status` is Party. Returns nothing for any other status.
        public IEnumerable<ICharacter> GetCharactersByStatusAndAssignmentLocation(CharacterWorldStatus status) =>
            status == CharacterWorldStatus.Party ? player.GetCharactersByStatus(status) : [];

        public bool HasCharactersWithStatus(CharacterWorldStatus status) => player.AllCharacters.Any(hero => hero.Status == status);
        public ICharacter? GetDragonByStatus(CharacterWorldStatus status) => player.AllDragons.FirstOrDefault(dragon => dragon.Status == status);
        // The player may own several heroes of a type: base ids 3, 3 and 7 give 3 and 7.
        public List<int> GetCharacterIdsAvailableForPurchase()
            => [.. player.AllCharacters.Where(hero => hero.IsSupportedInVersion).Select(hero => hero.BaseId).Distinct()];

        // A missing dictionary counts as no sacrifices. Counts of 2 and 1 for two base ids give 3.
        public int SacrificedCharactersCount => player.data.baseIdToCountSacrificed?.Values.Sum() ?? 0;
        public bool DidSacrificeAnyCharacter() => player.SacrificedCharactersCount > 0;
        public bool HasSacrificedCharacter(int baseId) => player.data.baseIdToCountSacrificed?.ContainsKey(baseId) == true;

        // Calculated from the whole army at each read, so keep the result instead of reading it
        // repeatedly.
        public List<PlayerOnlineScore> onlineScores => [new("power", PowerCalculationHelper.CalcArmyStrength(player.AllCharacters, player.AllDragons))];

        public bool CanUpgradeAbilitiesAnyHero(IEnumerable<ICharacter> characters, bool isForDisplay)
            => player.CanUpgradeStatsAnyHero(characters, isForDisplay);
        public bool CanRankUpAnyHero(IEnumerable<ICharacter> characters, bool isForDisplay)
            => player.CanUpgradeStatsAnyHero(characters.Where(player.CanRankUpCharacter), isForDisplay);

        // For display a hero must also have ShouldShowUpgradable; otherwise it is enough that he
        // isn't locked. Costs aren't checked here, and an empty sequence gives false.
        public bool CanUpgradeStatsAnyHero(IEnumerable<ICharacter> characters, bool isForDisplay) =>
            characters.Any(hero => (!isForDisplay || hero.ShouldShowUpgradable) && !player.IsCharacterLockedInStatus(hero));

        // The rank is compared first, so no config is requested for a hero at MAX_RANK. If the
        // current rank's MaxLevel is 20, level 19 isn't enough and 20 is.
        public bool CanRankUpCharacter(ICharacter character) =>
            character.Rank < MAX_RANK && character.Level >= CharacterProgressionConfig.GetRankConfig(character.Rank, character.IsDragon).MaxLevel;

        public void PrecalculatePower()
        {
            foreach (var hero in player.AllCharacters) hero.PrecalculatePower();
        }

        /// Whether a hero can be sacrificed at an altar, where the player loses him to upgrade another one. The text explains why not, or asks the player to
        /// confirm.
        public (bool isAllowed, string text) CanSacrificeHero(ICharacter character)
        {
            // Checked before the skin, so a party member who wears one gets the text about
            // reserves.
            if (character.Status != CharacterWorldStatus.Reserves) return (false, "Altars.Sacrifice.OnlyReserves".Translate());
            return character.SkinId != 0
                ? (false, "Altars.Sacrifice.WearsSkin".Translate())
                : (true, "Altars.Sacrifice.Question".Translate(("name", character.DisplayName)));
        }

        // Depends on IsAlive and not on Status: a dead character is locked. Null is logged and
        // counts as not locked.
        public bool IsCharacterLockedInStatus(ICharacter? character)
        {
            if (character != null) return !character.IsAlive;
            VududuzLogger.LogWarning("Asked isLocked about a null character");
            return false;
        }
    }
}
