using System.Collections.Immutable;
using Game.Characters.Talents;
using Game.Workshops.TrainingGrounds;

namespace Game.Characters;

/// The services that characters use. All are optional.
public sealed class CharacterDependencies(IReadOnlyList<IStatSource> statSources, ITalentsDataProvider? talentsDataProvider,
    TrainingExperienceCalculator? training = null)
{
    public static readonly CharacterDependencies None = new([], null);

    /// The sources of stat modifiers, in the order in which they are applied.
    public ImmutableArray<IStatSource> StatSources { get; } = [.. statSources.OrderBy(source => source.Filter)];
    public ITalentsDataProvider? TalentsDataProvider { get; } = talentsDataProvider;
    public TrainingExperienceCalculator? Training { get; } = training;
}
