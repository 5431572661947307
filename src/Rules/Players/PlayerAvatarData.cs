/*
 * Stores the chosen avatar with the lists of new and available characters, and combines the choice
 * with a prestige for sending.
 */
using Game.Identity;
using MemoryPack;

namespace Game.Players;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class PlayerAvatarData
{
    [MemoryPackOrder(0)] public int characterId = 256;
    /// <summary>
    /// Created on the first read, so a null from loaded data isn't seen by callers.
    /// </summary>
    [MemoryPackOrder(1)] public List<int> newCharacterIds { get => field ??= []; set; }
    [MemoryPackOrder(2)] public List<int> availableCharacterIds { get => field ??= []; set; }

    public AvatarDto ToDto(int prestige) => new() { id = characterId, prestige = prestige };
}
