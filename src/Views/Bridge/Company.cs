using Game.Battles;
using Game.Characters;
using Game.Players;
using static Game.Wording.GameConsts.Characters;

namespace Game.Bridge;

/// The player's heroes. Nobody can choose or raise them yet, so the strongest go, and whoever can learn no more rises in rank.
public sealed class Company(ILocalPlayerProvider players, ICharacterFactory characters)
{
    const int FirstDragon = 734, HeroesForADragon = 4;

    IPlayer Player => players.LocalPlayer!;

    public ICharacter? Dragon => Player.AllDragons.MaxBy(dragon => dragon.Power);

    /// Copies, in the order in which they joined.
    public IReadOnlyList<ICharacter> Party()
    {
        var strongest = Player.AllCharacters.OrderByDescending(hero => hero.Power).Take(BattleInfo.MaxPartySize);
        return [.. Player.AllCharacters.Intersect(strongest).Select(Place)];
    }

    /// Knows as much as the one who knows least, so as not to be left at home for ever.
    public ICharacter Recruit(int id)
    {
        var least = Party().MinBy(hero => hero.Level)!;
        var recruit = characters.CreateCharacter(id, least.Level, Player, least.Rank, 0, shouldCacheStats: false);
        Player.AddCharacterToPlayer(recruit, forceToReserves: recruit.IsDragon);
        return recruit;
    }

    /// No egg can be hatched yet, so one comes by itself when the company is large enough.
    public ICharacter? AttractDragon() => Dragon == null && Player.AllCharacters.Count >= HeroesForADragon ? Recruit(FirstDragon) : null;

    public IReadOnlyList<Growth> Teach(IReadOnlyDictionary<int, int> experience)
    {
        var pupils = experience.Keys.Select(Player.GetCharacterBySerialId).OfType<ICharacter>().Select(hero => (Hero: hero, Before: hero.Level)).ToArray();
        Player.SpreadExperience(experience);
        if (Dragon is { } dragon) Player.SpreadExperience(new Dictionary<int, int> { [dragon.SerialId] = experience.Values.Max() });
        foreach (var pupil in pupils.Select(pupil => pupil.Hero).Append(Dragon))
            if (pupil is { HasMoreLevels: false, Rank: < MAX_RANK }) pupil.RankUpCharacter();
        return [.. pupils.Select(pupil => new Growth(pupil.Hero, experience[pupil.Hero.SerialId], pupil.Hero.Level > pupil.Before))];
    }

    ICharacter Place(ICharacter hero, int position)
    {
        var copy = characters.CreateCharacterFromExisting(hero, Player, shouldCacheStats: true);
        copy.Position = position;
        return copy;
    }
}
