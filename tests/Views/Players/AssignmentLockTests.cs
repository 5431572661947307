/*
 * Asks CharacterAssignmentLockHelper to free the first hero for the mine, answers its dialog, and
 * compares what happened and who is left in the party with one line of text. The test class passes
 * itself as the arena's controller, so a call to the arena screen and the callback for a freed
 * hero land in the same list.
 */
using Game.Arena;
using Game.Campaign;
using Game.Characters;
using Game.PartySelection;
using Game.Screens.Dialogs;
using Tests.Screens;
using Xunit;

namespace Tests.Players;

public sealed class AssignmentLockTests : IRuzOriUIController
{
    const string Mill = "strct.WoodMill", Mine = "strct.GoldMine";
    readonly List<string> happened = [];

    /// <summary>
    /// Serial ids count from 1 and positions from 0. When hero 1 goes, the others move up: 2 from
    /// position 1 to 0, and 3 from 2 to 1. A refusal changes nothing and skips the callback. The
    /// only defender of the arena isn't freed even on acceptance; the arena screen opens instead.
    /// </summary>
    [Theory]
    [InlineData(Mill, 3, true, "free, 2 at 0, 3 at 1")]
    [InlineData(Mill, 2, false, "1 at 0, 2 at 1")]
    [InlineData(PermanentPartyKeys.ARENA_DEFENCE, 2, true, "free, 2 at 0")]
    [InlineData(PermanentPartyKeys.ARENA_DEFENCE, 1, true, "arena, 1 at 0")]
    public void A_hero_who_works_elsewhere_comes_when_the_player_says_so(string place, int workers, bool isAccepted, string expected)
    {
        using var started = new StartedGame();
        var (game, player) = (started.Game, started.Player);
        for (var i = 0; i < workers; i++)
        {
            var worker = game.Kingdom.Get<ICharacterFactory>().CreateWithBaseInitials(Household.ANSA, player);
            player.AddCharacterToPlayer(worker);
            worker.Status = place == Mill ? CharacterWorldStatus.AssignedToStructure : CharacterWorldStatus.RuzOriArena;
            worker.Data.AssignedStructureId = "WoodMill";
        }
        var party = new KeyAndSagaParty { Key = place, Assignments = player.AllCharacters.ToAssignments(byPosition: false) };
        player.data.GetSagaProgressData(SagaDifficulty.Normal).keyToSagaMapPartySerialIdsList.Add(party);

        game.Kingdom.Create<CharacterAssignmentLockHelper>(this).ShowLockDialogAndUnassign(player.AllCharacters[0], Mine, () => happened.Add("free"));
        game.Host.Run(seconds: .5);
        var dialog = game.Shown<CharacterAlertDialog>()!;
        game.Click(isAccepted ? dialog.AcceptButton : dialog.RejectButton);
        Assert.Equal(expected, string.Join(", ", happened.Concat(party.Assignments.Select(one => $"{one.serialId} at {one.position}"))));
    }

    void IRuzOriUIController.ShowWithTarget(IRuzOriUIController.TabType? tab) => happened.Add("arena");
}
