/*
 * Sets up the training grounds for two pictures: the whole screen, and the choice that opens from
 * the second action. Both samples share Open, which fills the slots of the kingdom and then shows
 * the screen.
 */
using Game.Characters;
using Game.Screens.Controllers;
using Game.Workshops.TrainingGrounds;
using Tests.Altars;
using Tests.Screens;

namespace Tests.Workshops;

public sealed class TrainingGroundsSceneTests : SceneTests
{
    public override IEnumerable<Sample> Samples =>
    [
        new(TrainingGroundsScene.Name) { Opening = Open, Then = game => game.Until(() => HeroesAreThere(game), "heroes come").Settled() },
        new(TrainingGroundsScene.Name) { Name = "TrainingGrounds-Choice", Opening = Open, Then = game => game.Tap("Action#2").See("Direction") },
    ];

    /// <summary>
    /// Heroes load after the screen appears, so the picture waits until the first three slots, the
    /// occupied ones, have their animations.
    /// </summary>
    static bool HeroesAreThere(PlayedGame game) => game.Shown<TrainingGroundsScreenView>()!.slotViews.Take(3).All(slot => slot.heroHolder.Animations is not null);

    /// One hero is training, one is ready, one has the maximum level, one slot is free and one locked.
    static void Open(PlayedGame game)
    {
        var training = game.Kingdom.Get<ITrainingGroundsManager>();
        // If slot 1 is already unlocked, the slots were filled before, and doing it again would
        // add heroes and spend diamonds twice.
        if (training.GetSlotData(1).slotLevel == 0)
        {
            game.Player.AddDiamonds(5000);
            for (var slot = 1; slot < 4; slot++) training.UnlockOrUpgradeSlot(slot);
            training.SetCharacterForSlot(0, game.Welcome("seraphine", level: 12, rank: 2).SerialId);
            var ready = game.Welcome("aldric", level: 3);
            // One point short of the next level, so that the hour of training granted below is
            // enough to make him ready.
            ready.GainExperience(ready.ExperienceForNextLevel - 1, default);
            training.SetCharacterForSlot(1, ready.SerialId);
            training.GetSlotData(1).startTime -= 3_600_000;
            training.GetSlotData(0).startTime -= 3_600_000;
            training.SetCharacterForSlot(2, game.Welcome("pip", level: 10, rank: 1).SerialId);
        }
        game.Open(() => game.Kingdom.Get<TrainingGroundsUIController>().Show(new VoidPayload()));
    }
}
