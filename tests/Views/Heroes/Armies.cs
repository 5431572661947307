/*
 * Helps tests to build an army and to open the party selection. Recruit works on the player of a
 * started game, and OpenPartySelection creates a battle that is never fought and hands it to
 * ChooseParty. That method fires its signal through Do, so the screen opens within a frame, and
 * then waits for it.
 */
using Game.Battles.Starts;
using Game.Characters;
using Game.Completion.Actions;
using Game.PartySelection;
using Infrastructure.Signals;

namespace Tests.Heroes;

static class Armies
{
    extension(StartedGame started)
    {
        /// Adds a hero with the first level of this rank.
        public ICharacter Recruit(string name, int rank = 1)
        {
            // The hero is ranked up step by step until the wanted rank is reached, so a rank not
            // above the starting one changes nothing.
            var factory = started.Get<ICharacterFactory>();
            var character = factory.CreateWithBaseInitials(RealContent.IdOf(name), started.Player);
            while (character.Rank < rank) character.RankUpCharacter();
            started.Player.AddCharacterToPlayer(character, muteEvent: true, forceToReserves: true);
            return character;
        }

        /// Opens the party selection without a battle.
        public void OpenPartySelection()
        {
            // Read only for its effect, so that the player exists before the battle is created.
            _ = started.Player;
            var battle = started.Get<IBattleInfoCreator>().CreateFauxBattleInfoForPartySelection("test", "test", forceDragonsSupport: false);
            started.Game.ChooseParty(factory => factory.Create(battle, StageBattleStageFlowBottomActionsViewModel.Continue()));
        }
    }

    extension(PlayedGame game)
    {
        /// Runs an action within a frame, like a tap.
        public void Do(Action action) => game.Open(() =>
        {
            action();
            return Task.CompletedTask;
        });

        public void ChooseParty(Func<PartySelectionViewModel.Factory, PartySelectionViewModel> create)
        {
            var factory = game.Kingdom.Get<PartySelectionViewModel.Factory>();
            game.Do(() => game.Host.Services.Get<IProjectContextSignalBus>().Fire(new PartySelectionSignal(create(factory))));
            // The signal doesn't return the screen, so its view is awaited and then given another
            // 0.1 seconds.
            game.Until(() => game.Shown<PartySelectionView>() is not null, "the party selection").Host.Run(seconds: .1);
        }
    }
}
