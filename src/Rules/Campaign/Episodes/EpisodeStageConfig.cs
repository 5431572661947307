using Game.Characters.Definitions;
using Game.Tutorials;

namespace Game.Campaign.Episodes;

public sealed class EpisodeStageConfig
{
    /// The hero who joins after the first victory on this stage.
    public CharacterBaseData? Recruit { get; init; }
    public string? Map { get; init; }
    public string? Scenery { get; init; }
    public IReadOnlyList<IReadOnlyList<EnemyGroup>>? Waves { get; init; }

    /// Dialogs that are shown until the stage is won: when choosing the party, before the first and the last wave, and at the end, where a recruit introduces
    /// himself.
    public IReadOnlyList<StoryState> Advice { get; init; } = [];

    /// The hero recommended by the dialog that is shown when the player chooses the party for this stage. His cell is marked there. Null if there is none.
    public CharacterBaseData? AdvisedHero { get; init; }
    public IReadOnlyList<StoryState> Story { get; init; } = [];

    /// The heroes who must be in the party for the story's dialogs to be shown.
    public IReadOnlyList<CharacterBaseData> Cast { get; init; } = [];

    /// True if the dialogs of this stage are only shown when the party consists of exactly the heroes who take part in them.
    public bool IsCastAlone { get; init; }
    public IReadOnlyList<StoryState> Showdown { get; init; } = [];
    public IReadOnlyList<StoryState> Ending { get; init; } = [];
}
