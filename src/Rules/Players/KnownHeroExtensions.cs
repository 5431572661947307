using Game.Characters;
using Game.StaticData;

namespace Game.Players;

public static class KnownHeroExtensions
{
    extension(IPlayer player)
    {
        public bool DoesPlayerKnowHero(int baseId) => player.data.knownHeroes.Exists(hero => hero.id == baseId);
        public bool DoesPlayerKnowStatus(int baseId) => player.data.knownStatuses.Exists(status => status.id == baseId);
        public int statsKnownHeroes => player.data.knownHeroes.Count(hero => hero.wasRevealed);
        public bool hasUnrevealedBookItems => player.data.knownHeroes.Exists(hero => !hero.wasRevealed && hero.ShouldCharacterBeKnown());
    }

    /// True if the character belongs in the hero book. False only for objects on the battle's board, which the rules treat as characters.
    public static bool ShouldCharacterBeKnown(this KnownHeroData hero) =>
        DataLoader.GetCharactersBaseDataByID(hero.id).type != CharacterTypes.CharacterTypeDynamicBattleObject;
}
