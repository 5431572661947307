using Game.Rewards;

namespace Game.Screens.Tooltips;

/// What artifacts and their sets tell of themselves.
public interface IArtifactTooltips
{
    InfoTooltipProperties? ForReward(PlayerReward reward);

    /// None for a set that nobody knows.
    ParsedLinkResult? ForSet(int setId);
}

/// As long as the game has no sets of artifacts.
public sealed class NoArtifactTooltips : IArtifactTooltips
{
    public InfoTooltipProperties? ForReward(PlayerReward reward) => null;
    public ParsedLinkResult? ForSet(int setId) => null;
}
