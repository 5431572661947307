using Game.Battles.Starts;
using Game.Characters;
using Game.Completion.Actions;
using Game.PartySelection;
using Game.Screens;
using Infrastructure.Signals;

namespace Tests.Heroes;

static class Armies
{
    extension(StartedGame started)
    {
        /// At the first level of the rank.
        public ICharacter Recruit(string name, int rank = 1)
        {
            var factory = started.Get<ICharacterFactory>();
            var character = factory.CreateWithBaseInitials(RealContent.IdOf(name), started.Player);
            while (character.Rank < rank) character.RankUpCharacter();
            started.Player.AddCharacterToPlayer(character, muteEvent: true, forceToReserves: true);
            return character;
        }

        /// For a party that fights no battle.
        public void OpenPartySelection()
        {
            _ = started.Player;
            var battle = started.Get<IBattleInfoCreator>().CreateFauxBattleInfoForPartySelection("test", "test", forceDragonsSupport: false);
            var model = started.Game.Kingdom.Get<PartySelectionViewModel.Factory>().Create(battle, StageBattleStageFlowBottomActionsViewModel.Continue());
            started.Get<IProjectContextSignalBus>().Fire(new PartySelectionSignal(model));
            started.Game.See("Funnel");
        }
    }
}
