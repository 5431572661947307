using System.Collections.Immutable;
using Game.Characters.Talents;
using Game.Workshops.TrainingGrounds;

namespace Game.Characters;

/// The services that characters use. They can fight without any of them.
public sealed class CharacterDependencies(IReadOnlyList<IStatSource> statSources, ITalentsDataProvider? talentsDataProvider,
    TrainingExperienceCalculator? training = null)
{
    public static readonly CharacterDependencies None = new([], null);

    /// In the order in which they count.
    public ImmutableArray<IStatSource> StatSources { get; } = [.. statSources.OrderBy(source => source.Filter)];
    public ITalentsDataProvider? TalentsDataProvider { get; } = talentsDataProvider;
    public TrainingExperienceCalculator? Training { get; } = training;
}
