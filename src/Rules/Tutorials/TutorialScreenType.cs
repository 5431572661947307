/*
 * The kinds of screen that tutorial steps can allow, wait for or compare with the top one.
 */
namespace Game.Tutorials;

public enum TutorialScreenType
{
    None = 0,
    SummonsList = 1,
    Tavern = 2,
    SummonAnimation = 3,
    PlaymodeList = 4,
    StageInfo = 5,
    Tooltip = 6,
    Heroes = 7,
    HeroCard = 8,
    ArtifactEquip = 9,
    ArtifactUpgrade = 10,
    PartySelection = 11,
    CampaignScreen = 12,
    CutscenePresenter = 13,
}
