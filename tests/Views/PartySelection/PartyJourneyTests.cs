/*
 * Takes a party from its choice through a won battle and a restart, and checks the advice shown
 * before a stage. Both tests go through Open, which builds a battle for a campaign stage found by
 * its title and shows the party screen; Standing then reads who stands where from the draft. The
 * battle and the party share the key "test", which is how the second game finds what the first one
 * saved.
 */
using Game.Battles;
using Game.Battles.Starts;
using Game.Campaign;
using Game.Characters;
using Game.Completion.Actions;
using Game.Heroes.Book;
using Game.PartySelection;
using Tests.Heroes;
using Tests.Players;
using Xunit;

namespace Tests.PartySelection;

public sealed class PartyJourneyTests
{
    [Fact]
    public void Those_chosen_on_the_second_preset_beat_a_boss_and_stand_there_after_a_restart()
    {
        var disk = GrownPlayer.Disk(30);
        (int, int)[] chosen;
        using (var started = new StartedGame(disk: disk))
        {
            // The last assertion reads the book of heroes after the restart, so the book starts
            // out empty here.
            started.Game.Do(() => started.Player.data.knownHeroes.Clear());
            var battle = Open(started);
            started.Game.Tap("Preset2").Tap("HeroCell#1").Tap("Stand#4").Tap("HeroCell#2").Tap("HeroCell#3").Tap("Auto");
            chosen = Standing(started);
            // Stands are counted from 1 and positions from 0: Stand#4 is position 3. Tapping it
            // while it is empty sends a hero there, so position 2 stays free.
            Assert.Equal([0, 1, 3], chosen.Select(place => place.Item2));
            started.Game.Tap("Battle").Until(() => battle.stageStars is not null, "the victory", seconds: 300);
            Assert.Equal(chosen, battle.localPlayerStartingArmy.Select(hero => (hero.SerialId, hero.Position)));
            Assert.Null(started.Game.Shown<PartySelectionView>());
            // The disk is copied for the second game below, so writing has to be finished first.
            started.LetDiskFinish();
        }

        using var again = new StartedGame(disk: disk.Copy());
        // Presets are counted from 0 here, so Preset2 is 1.
        Assert.Equal(1, Open(again).PartyKeyPreset);
        Assert.Equal(chosen, Standing(again));
        Assert.True(again.Get<IBookOfHeroesKnownDataHelper>().HasUncollectedBosses);
    }

    [Fact]
    public void Whom_the_battle_needs_is_told_where_the_party_is_chosen()
    {
        using var started = new StartedGame(disk: GrownPlayer.Disk(1));
        Open(started, "1-9", isNew: true);
        started.Game.See("They hide behind their shields*").Settled().SavePicture("Party-Advice");
        started.Game.Tap("Touch").See("That’s a job for Brom*").Tap("Touch").Miss("That’s a job for Brom*").Tap("HeroCell#1");
    }

    static (int, int)[] Standing(StartedGame started) => [.. started.Game.Shown<PartySelectionView>()!.ViewModel!.Draft.Heroes.Select(hero => (hero.SerialId, hero.Position))];

    static BattleInfo Open(StartedGame started, string title = "1-12", bool isNew = false)
    {
        // The value is dropped; the property is read only for what reading it brings about before
        // the battle is created.
        started.Game.Do(() => _ = started.Player);
        var stage = RealContent.Tables.Campaign.Stages.Values.First(stage => stage.AnalyticsTitle == title);
        var battle = started.Get<IBattleInfoCreator>().CreateBattleInfo(new(stage, SagaDifficulty.Normal)
        {
            battleConfigKey = "test",
            partyKeyPrefix = "test",
            showBattleDialogs = isNew,
        });
        var buttons = started.Game.Kingdom.Get<IBattleStageFlowBottomActionsViewModelProvider>().GetViewModelForPartySelectionScreen(battle);
        started.Game.ChooseParty(factory => factory.Create(battle, buttons));
        return battle;
    }
}
