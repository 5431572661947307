using Engine;
using Game.Characters;
using Game.Completion.Counts;
using Game.Kit;

namespace Game.Completion.Summary;

/// A character in the battle statistics, with four bars for the damage that he dealt and received, and for healing.
public sealed class BattleStatsHeroPanel : Component
{
    public required HeroCell heroCell { get; init; }
    public required BattleStatBar[] bars { get; init; }

    public void Init(ICharacter character, BattleStatsViewModel.StatsSummary characterStats, BattleStatsViewModel.StatsSummary maxStats)
    {
        heroCell.Show(character);
        foreach (var bar in bars) bar.Fill(bar.stat.Value(characterStats), bar.stat.Value(maxStats));
    }
}
