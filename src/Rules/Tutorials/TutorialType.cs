/*
 * Ties a scenario to its registration and start in TutorialsManager. Values count from 0 in order,
 * so inserting one renumbers those after it.
 */
namespace Game.Tutorials;

public enum TutorialType
{
    Summon,
    FirstStage,
    StageRewardsArtifact,
    PlayerLevelUp,
    ArtifactEquip,
    ArtifactUpgrade,
    SecondStage,
    SecondStageRewards,
    ArtifactEquip2,
    ThirdStage,
    FinalTutorial,
    BattleStage1,
    BattleStage2,
    BattleStage3,
    BattleIntroStage,
    ExploreSummon,
    ExploreFirstStage,
    BattleStage4,
    ExploreLongFirstStage,
}
