/*
 * Always lets the player into the barracks, reading no progress at all.
 */
namespace Game.Campaign;

public sealed class NoProgressLocks : IGameProgressManager
{
    public bool AllowBarracksForPlayer() => true;
}
