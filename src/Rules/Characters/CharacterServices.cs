using System.Collections.Immutable;
using Game.Characters.Talents;
using Game.Workshops.TrainingGrounds;

namespace Game.Characters;

/// The services that characters use. They can fight without any of them.
public sealed class CharacterServices(IReadOnlyList<IStatSource> statSources, ITalentsDataProvider? talentsDataProvider, TrainedExperience? training = null)
{
    public static readonly CharacterServices None = new([], null);

    /// In the order in which they count.
    public ImmutableArray<IStatSource> StatSources { get; } = [.. statSources.OrderBy(source => source.Filter)];
    public ITalentsDataProvider? TalentsDataProvider { get; } = talentsDataProvider;
    public TrainedExperience? Training { get; } = training;
}
