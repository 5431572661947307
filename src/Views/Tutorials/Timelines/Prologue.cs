using Engine;
using Game.Battles;
using Game.Battles.Starts;
using Game.Campaign;
using Game.Characters;
using Game.Players;
using Game.Shell;
using Infrastructure.Logging;
using Infrastructure.Signals;
using static Game.Shell.IGameSceneManager;

namespace Game.Tutorials.Timelines;

/// The story that new players see before the game begins.
public interface IPrologue
{
    Task Play();
}

/// The intro: a battle with borrowed heroes, without costs or rewards, then a wall of fire and a scene seven years later.
public sealed class Prologue(
    IntroStageData intro, IBattleInfoCreator battles, IBattleOrchestrator orchestrator, ICharacterFactory characters, ILocalPlayerProvider players,
    IGameProgressManager progress, IGameSceneManager scenes, CutsceneNavigator cutscenes, IProjectContextSignalBus signals, Scenes open, FrameLoop loop)
    : IPrologue
{
    const double LongestLoading = 30;

    public async Task Play()
    {
        var hasStruckHisBlows = progress.DidCompleteTutorial(TutorialType.BattleIntroStage);        // true if the player has quit after the battle's tutorial
        try { if (hasStruckHisBlows || await Fight() == BattleInfoResult.Victory) await ShowYearsLater(); }
        catch (Exception e) { VududuzLogger.LogReportedException(e, nameof(Prologue)); }      // the game continues after an error
        finally
        {
            await scenes.UnloadScene(FIRE_WALL_EFFECT_SCENE);
            orchestrator.ResetCurrBattleInfo();
            players.LocalPlayer!.playerState = PlayerStates.Overworld;
        }
    }

    async Task<BattleInfoResult> Fight()
    {
        var result = BattleInfoResult.NotSet;
        signals.Subscribe<BattleCompletedSignal>(OnBattleCompleted);
        try
        {
            orchestrator.PlayerPotentialBattle(battles.CreateBattleInfo(new(intro.stageObject, SagaDifficulty.Normal)
            {
                playerPartyOverride = intro.CreateParty(characters),
                playerDragonOverride = intro.CreateDragon(characters),
                autoBattleButtonState = ButtonState.Hidden,
                showBattleDialogs = true,
            }));
            orchestrator.StartBattle();
            await loop.Until(() => result != BattleInfoResult.NotSet);
            return result;
        }
        finally { signals.Unsubscribe<BattleCompletedSignal>(OnBattleCompleted); }

        void OnBattleCompleted(BattleCompletedSignal signal) => result = signal.result;
    }

    /// Shows the cutscene that takes place years after the intro battle. It has its own flames, so the battle's fire effect is removed as soon as the
    /// cutscene is loaded.
    async Task ShowYearsLater()
    {
        var isOver = false;
        cutscenes.onCutsceneFinished += End;
        try
        {
            cutscenes.ShowCutscene(INTRO_STAGE_YEARS_LATER_SCENE);
            if (!await loop.Until(() => open.Find(INTRO_STAGE_YEARS_LATER_SCENE) is not null, LongestLoading)) return;
            await scenes.UnloadScene(FIRE_WALL_EFFECT_SCENE);
            await loop.Until(() => isOver);
        }
        finally { cutscenes.onCutsceneFinished -= End; }

        void End(string _) => isOver = true;
    }
}
