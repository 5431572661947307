/*
 * Plays small drawn battles with a portal to check when its waves count and where they find room.
 * Draw turns letters into characters and passes the spawn plan to the board; the portal then acts
 * through a reaction at the end of a team's turn.
 */
using Game.Battles;
using Game.Battles.Actions.Arrivals;
using Game.Battles.Triggers;
using Game.Characters;
using Game.Stages;
using Xunit;

namespace Tests.Battles;

/// The portal p summons copies of the first character on the board.
public class PortalTests
{
    [Fact]
    public void Clearing_the_field_doesnt_keep_the_last_wave_away()
    {
        var board = Draw("e.A..p", new(Turn: 1, 1, 1, 1, 0), new(Turn: 40, 1, 1, 1, 0));
        Assert.Equal(BattleInfoResult.Victory, board.Fight());
        // Victory alone wouldn't prove that the battle waited for turn 40, so both summon turns
        // have to be listed as cleared.
        Assert.Equal([1, 40], board.Battle.BattleInfo.SummonTurnsCleared!.Order());
    }

    /// The large character covers four tiles: that of its letter, and those to the north and east.
    [Theory]
    [InlineData(".......\ng.ABp..", "", 1)]
    [InlineData("...#A.\ng.Bp..", "A", 1)]
    [InlineData("..A#.\ng.Bp.", "", 0)]
    public void A_giant_comes_out_only_where_all_of_it_has_room(string drawing, string killed, int arrived)
    {
        var board = Draw(drawing, new PortalSpawnInfo(Turn: 1, 1, 1, 1, 0)).Play(('B', Board.Ability(), 'B'), ('B', Board.Ability(), 'B'));
        // Comparing the letters of the dead as well makes sure that the hits did what the case
        // needs, such as removing A in the second one.
        Assert.Equal((killed, arrived), (string.Concat("AB".Where(letter => !board[letter].IsAlive)), board.Battle.BattleState.SpawnedCharacters.Length));
        board.CheckPlaces();
    }

    static Board Draw(string drawing, params PortalSpawnInfo[] plan) => new(drawing, (letter, plain) => letter switch
    {
        'p' => plain with
        {
            type = CharacterTypes.CharacterTypeUninteractable,
            MovementRange = 0,
            characterAbilities = [Board.Reaction(new BattleTriggerOnTeamTurnEnd(), new BattleAtomicActionPortalSpawn(), new BattleAtomicActionPortalDisappear())],
        },
        'g' => plain with { TileWidth = 2, TileHeight = 2 },
        'e' => plain with { health = 1 },
        _ => plain,
    }, portal: plan);
}
