using Game.Artifacts;
using Game.Battles;
using Game.Characters;
using Game.Characters.Definitions;
using Game.Characters.Talents;
using Game.Players;
using Game.StaticData;
using Tests.Artifacts;

/// Measures a hero or dragon in duels: two parties differ only in him and his opponent, have the same level, fight on auto, and change sides after each battle.
sealed class Duels : DuelGround
{
    /// The level of all heroes. They have all abilities and talents, and the artifacts recommended for their role.
    const int Level = 160, DragonLevel = 80, Rank = 6, Ascension = 6;

    static readonly Outfit outfit = new(Rank: 5, Level: 12);

    readonly TalentTreesDataObject talents;
    readonly ArtifactRecommendationData advice;

    public Duels(GameStaticDataContainer content) : base(content)
    {
        (talents, advice) = (content.Table<TalentTreesDataObject>(), content.Table<ArtifactRecommendationData>());
        var everybody = content.CharactersBaseData.InitializedCharactersBaseDatas;
        Heroes = [.. everybody.Where(hero => hero.type == CharacterTypes.CharacterTypeHero).OrderBy(hero => hero.faction).ThenBy(hero => hero.charValue.RarityIndex()).ThenBy(hero => hero.id)];
        Dragons = [.. everybody.Where(dragon => dragon.IsDragon).OrderBy(dragon => dragon.charValue.RarityIndex()).ThenBy(dragon => dragon.id)];
    }

    public IReadOnlyList<CharacterBaseData> Heroes { get; }
    public IReadOnlyList<CharacterBaseData> Dragons { get; }

    /// Fights against opponents of a rarity: for a dragon other dragons, for a hero heroes of the same category of roles.
    public DuelScore Measure(CharacterBaseData contender, ObjectRarity rarity, int battles, int first = 0)
    {
        var (score, rivals) = (new DuelScore(contender), Rivals(contender, rarity));
        for (var i = first; i < first + battles && rivals.Length > 0; i += 2)
        {
            var random = new Random(SeedOf(contender.id, (int)rarity, i));
            var rival = rivals[random.Next(rivals.Length)];
            var companions = Heroes.Where(hero => hero != contender && hero != rival).ToArray();
            random.Shuffle(companions);
            companions = companions[..(contender.IsDragon ? BattleInfo.MaxPartySize : BattleInfo.MaxPartySize - 1)];
            var (boardKey, seed) = (DrawBoard(random), random.Next());
            Fight(score, Side(contender, companions, seed), Side(rival, companions, seed), isFirst: true, boardKey, seed);
            Fight(score, Side(contender, companions, seed), Side(rival, companions, seed), isFirst: false, boardKey, seed + 1);
        }
        return score;
    }

    CharacterBaseData[] Rivals(CharacterBaseData contender, ObjectRarity rarity)
    {
        var peers = (contender.IsDragon ? Dragons : Heroes).Where(other => other != contender && other.charValue == rarity).ToArray();
        var alike = peers.Where(other => other.Role.ToCategory() == contender.Role.ToCategory()).ToArray();
        return alike.Length > 0 ? alike : peers;
    }

    void Fight(DuelScore score, Player contender, Player rival, bool isFirst, string boardKey, int seed)
    {
        var battle = isFirst ? Fight(contender, rival, boardKey, seed) : Fight(rival, contender, boardKey, seed);
        score.Count(battle.BattleInfo.result == BattleInfoResult.Victory == isFirst, battle.BattleState.TurnsTaken, contender.Party.Append(contender.Dragon));
    }

    Player Side(CharacterBaseData contender, CharacterBaseData[] companions, int seed)
    {
        var player = Side(contender.IsDragon ? companions : [.. companions, contender], hero => Grown(hero, seed), outfit, hero => AdvisedSet(hero.Role));
        if (contender.IsDragon) player.Dragon = Characters.CreateCharacter(new(contender.id, DragonLevel, Rank, 0), player);
        return player;
    }

    /// Talents differ from battle to battle. The companions have the same talents on both sides.
    CharacterData Grown(CharacterBaseData hero, int seed)
    {
        var (grown, random) = (new CharacterData(hero.id, Level, Rank, Ascension), new Random(hero.id ^ seed));
        foreach (var tier in talents.TreesPerRoleCategory[hero.Role.ToCategory()!.Value].TalentTiers) grown.SelectedTalentPerTier.Add(tier.TalentOptions[random.Next(tier.TalentOptions.Count)].Id);
        return grown;
    }

    ArtifactSetData? AdvisedSet(CharacterRole role) =>
        advice.recommendations[role]?[ArtifactType.Weapon] is { } weapon ? Content.ArtifactSets.FirstOrDefault(set => set.Id == weapon.artifactSetId) : null;

    /// A seed that is the same in every run.
    static int SeedOf(int id, int rarity, int number) => (id * 31 + rarity) * 1009 + number;
}
