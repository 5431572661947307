/*
 * Identifies the introductions, both in their content table and in the player's list of those
 * already shown. Values count up from 0 in this order, so inserting one renumbers all that follow.
 */
namespace Game.Tutorials;

public enum IntroTutorialType
{
    Arena,
    LevelUp,
    RankUp,
    Ascend,
    UpgradeSkill,
    TalentTree,
    VazovidiFeature,
    VazovidiTowerStage,
    VazovidiBossStage,
    PassesFeature,
    DragonsNest,
    TowersArena,
    GlyphsEnchant,
    StickerAlbum,
}
