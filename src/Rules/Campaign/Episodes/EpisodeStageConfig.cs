using Game.Characters.Definitions;
using Game.Tutorials;

namespace Game.Campaign.Episodes;

public sealed class EpisodeStageConfig
{
    /// Who joins after the first victory.
    public CharacterBaseData? Recruit { get; init; }
    public string? Map { get; init; }
    public string? Scenery { get; init; }
    public IReadOnlyList<IReadOnlyList<EnemyGroup>>? Waves { get; init; }

    /// Dialogs until the stage is won: on choosing the party, before the first and the last wave, and at the end. There a recruit introduces himself.
    public IReadOnlyList<StoryState> Advice { get; init; } = [];

    /// The hero whom the advice names.
    public CharacterBaseData? AdvisedHero { get; init; }
    public IReadOnlyList<StoryState> Story { get; init; } = [];

    /// Who speaks in the story and of whom it speaks: without one of them it isn't told.
    public IReadOnlyList<CharacterBaseData> Cast { get; init; } = [];

    /// The story counts them: with anybody else beside them it isn't told either.
    public bool IsCastAlone { get; init; }
    public IReadOnlyList<StoryState> Showdown { get; init; } = [];
    public IReadOnlyList<StoryState> Ending { get; init; } = [];
}
