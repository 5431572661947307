using Game.Characters;

namespace Game.Missions;

public enum BossType { CampaignBosses = 1, Dragons, LargeSizedBosses, MysteryIsland }

static class BossTypeExtensions
{
    /// True if a boss with these properties is of this kind. A boss can be of several kinds.
    public static bool Includes(this BossType kind, CharacterFaction faction, bool isBig, bool isInCampaign) => kind switch
    {
        BossType.CampaignBosses => isInCampaign,
        BossType.Dragons => faction == CharacterFaction.Dragons,
        BossType.LargeSizedBosses => isBig,
        BossType.MysteryIsland => faction == CharacterFaction.MysteryIsland,
        _ => false,
    };
}
