using Game.Characters.Definitions;

/// The results of a hero in duels, and in the campaign compared with others of his rarity.
sealed record HeroScore(DuelScore Duels, float CampaignWon, float CampaignWonByItsMiddle)
{
    const int FurthestFromMiddle = 12;

    public float CampaignLead => CampaignWon - CampaignWonByItsMiddle;
    public bool IsInBalance => Duels.IsWithin(FurthestFromMiddle) && Math.Abs(CampaignLead) <= FurthestFromMiddle;

    /// Measures all heroes of the same rarities, which is necessary for their median. Another `first` selects other battles.
    public static Dictionary<CharacterBaseData, HeroScore> Measure(Duels duels, CharacterBaseData[] heroes, int battles, int first = 0)
    {
        var place = new FifthPlace(duels.Heroes);
        var campaign = duels.Heroes.Where(hero => heroes.Any(measured => measured.charValue == hero.charValue))
            .SideBySide(hero => place.PercentWon(hero, battles, first));
        var middles = campaign.GroupBy(hero => hero.Key.charValue, hero => hero.Value)
            .ToDictionary(rarity => rarity.Key, rarity => Median([.. rarity.Order()]));
        return heroes.SideBySide(hero => new HeroScore(duels.Measure(hero, hero.charValue, battles, first), campaign[hero], middles[hero.charValue]));
    }

    static float Median(float[] sorted) => (sorted[(sorted.Length - 1) / 2] + sorted[sorted.Length / 2]) / 2;

    public override string ToString() =>
        $"{Duels.Contender.displayName} {Duels.PercentWon:0}{CampaignLead:+0;-0;+0}{(IsInBalance ? "" : "!")}{Duels.Complaint}";
}
