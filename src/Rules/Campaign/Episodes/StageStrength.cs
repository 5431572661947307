namespace Game.Campaign.Episodes;

/// How strong the enemies of a stage are, and what it costs and brings.
public readonly record struct StageStrength(int Episode, int Stage, SagaDifficulty Difficulty)
{
    const int STAGES_PER_EPISODE = 12, HIGHEST_RANK = 6, HIGHEST_ASCENSION = 6;

    public int Level => (int)MathF.Round(1 + .45f * (STAGES_PER_EPISODE * (Episode - 1) + Stage)) + 45 * (int)Difficulty;
    public int Rank => Math.Min(HIGHEST_RANK, 1 + Level / 16);
    public int Ascension => Math.Clamp((Level - 45) / 20, 0, HIGHEST_ASCENSION);

    public int Xp => 40 + 9 * Level;
    public int Gold => 150 + 35 * Level;
    public int Energy => EnergyOfEpisode(Episode) + (int)Difficulty;

    public static int EnergyOfEpisode(int episode) => 4 + (episode + 2) / 3;
}
