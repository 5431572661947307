using Game.Artifacts;
using Game.Characters;
using Game.Characters.Definitions;
using Game.StaticData;
using Game.StaticData.Tables;

/// Measures what a set does in battle: a hero wears it as the fifth of a party in the campaign, and then the same pieces, which raise his stats
/// as much without it.
sealed class SetHelp(CharacterBaseData[] heroes)
{
    /// How steeply the odds of a party rise with the strength of one hero.
    const double Steepness = 2.7;

    readonly FifthPlace place = new(heroes);

    [Benchmark("artifacts help", "by how many per cent heroes fight better for what a set does in battle, and what its row says: \"Equip best\" goes by that")]
    public static void Print(int battles = 1000, string name = "")
    {
        DataLoader.Open(GameContent.Load());
        var everybody = DataLoader.gamesStaticData.CharactersBaseData.InitializedCharactersBaseDatas;
        var help = new SetHelp([.. everybody.Where(hero => hero.type == CharacterTypes.CharacterTypeHero)]);
        foreach (var set in DataLoader.gamesStaticData.ArtifactSets.Where(set => set.Name.StartsWith(name) && DoesMoreThanRaiseStats(set)))
        {
            var kinds = PerRoleCategoryData<int>.EnumValues.Select(kind => $"{kind} {help.Measure(set, kind, battles),3:0} ({set.Help[kind],2})");
            Console.WriteLine($"{set.Name,-16} {string.Join("   ", kinds)}");
        }
    }

    static bool DoesMoreThanRaiseStats(ArtifactSetData set) => set.Roles.Count > 0 && (set.BonusStatus.Trigger != null || !set.BonusStatus.Modifiers.All(IsStat));

    /// Of those by which "Equip best" judges an outfit anyway.
    static bool IsStat(CharacterModifier modifier) => modifier.ModifierType
        is ModifierType.ModifyAttack or ModifierType.ModifyCriticalRate or ModifierType.ModifyCriticalDamage or ModifierType.ModifyPierce
        or ModifierType.ModifyMaxHealth or ModifierType.ModifyDefense or ModifierType.ModifyBlockRate or ModifierType.ModifyBlockDamage;

    double Measure(ArtifactSetData set, CharacterRoleCategory kind, int battles)
    {
        var alike = heroes.Where(hero => hero.Role.ToCategory() == kind).ToArray();
        var fought = Enumerable.Range(0, battles).SideBySide(battle =>
        {
            var hero = alike[battle % alike.Length];
            var usual = place.Trials[new Random(battle).Next(place.Trials.Count)].Outfit!;
            var plain = usual.PiecesFor(hero.Role);
            plain[0].subModifiers = [.. plain[0].subModifiers ?? [], .. set.BonusStatus.Modifiers.Where(IsStat)];
            return (With: place.IsWon(hero, usual.PiecesFor(hero.Role, set), usual, battle), Without: place.IsWon(hero, plain, usual, battle));
        }).Values;
        return 100 * (Math.Exp((Odds(fought.Count(battle => battle.With)) - Odds(fought.Count(battle => battle.Without))) / Steepness) - 1);

        double Odds(int won) => Math.Log((won + 1.0) / (battles - won + 1));
    }
}
