/*
 * Plays the dialogs for saves that can't be read or written, on a fake disk that can damage files
 * or refuse access. Start builds a new game on the same disk, so calling it again is a restart
 * that finds what was saved before. PlayUntilSaved makes the good first save from which each test
 * goes on. The tests then break the disk, answer or ignore the dialog and check whether the game
 * quits and which progress is left.
 */
using Engine.Drawing;
using Game.Players;
using Game.Saves;
using Game.Screens.Dialogs;
using Game.Shell;
using Infrastructure.Device;
using Tests.Screens;
using Xunit;

namespace Tests.Saves;

/// Tests for the dialogs shown when saving or loading fails.
public sealed class SaveAlertTests
{
    const int Hero = 18;
    readonly FakeDisk disk = new();
    /// <summary>
    /// Null until Start has run, and replaced at each restart, so the helpers below always ask the
    /// current game.
    /// </summary>
    PlayedGame game = null!;

    CharacterAlertDialog Dialog => game.Host.Scene.Root.GetAll<CharacterAlertDialog>(includeInactive: false).Last();
    IPlayer? Player => Get<ILocalPlayerProvider>().LocalPlayer;
    bool IsQuitting => Get<Application>().IsQuitting;

    [Theory]
    [InlineData("damaged", true, "a new game")]
    [InlineData("damaged", false, "quits")]
    [InlineData("unplayable", true, "7 gold")]
    [InlineData("unplayable", false, "quits")]
    [InlineData("silent", true, "8 gold")]
    [InlineData("silent", false, "quits")]
    public void A_save_that_is_in_the_way_waits_for_the_players_word(string failure, bool isAccepted, string expected)
    {
        PlayUntilSaved(gold: 7);
        Player!.data.gold = 8;
        // A hero of level 0 makes a save that can be read but not played.
        if (failure == "unplayable") Player.data.characters[0].level = 0;
        // The save with 8 gold has to succeed, so that the failure shows up at the next start and
        // not here.
        Assert.True(Get<IDataFileSaver>().Save(Player.savedData!));
        // Hits each file on the disk, so no older save is left to go back to.
        if (failure == "damaged") disk.Names.ToList().ForEach(name => disk.Damage(name, _ => [1, 2, 3]));
        if (failure == "silent") disk.Refusal = _ => new IOException("busy");

        var opening = Start();
        game.SavePicture($"Save-{failure}");
        // Neither the back key nor a click beside the dialog counts as an answer. Until there is
        // one, saving stays off, so the files in question aren't overwritten.
        game.Back();
        game.Click(360, 1500);
        Assert.False(opening.IsCompleted);
        Assert.False(Get<ISaveGameService>().IsSavingEnabled);

        // The disk answers again before the click, so in the silent case accepting finds the 8
        // gold. The unplayable save gives way to the earlier one with 7.
        disk.Refusal = _ => null;
        game.Click(isAccepted ? Dialog.AcceptButton : Dialog.RejectButton);
        // Opening yields false when no game is to follow, and then no player is announced as
        // ready.
        if (game.Host.Run(() => opening)) Get<IMutableLocalPlayerProvider>().TriggerReady();
        Assert.Equal(expected, IsQuitting ? "quits" : Player!.AllCharacters.Count == 0 ? "a new game" : $"{Player.gold} gold");
    }

    [Fact]
    public void A_full_disk_is_shown_until_it_takes_the_progress_and_nobody_leaves_unwarned()
    {
        PlayUntilSaved(gold: 7);
        Get<UnsavedProgressGuard>().Watch();
        disk.Refusal = _ => new IOException("no space");
        Get<Application>().AskToQuit();
        game.Host.Run(seconds: .5);
        game.Click(Dialog.AcceptButton);                           // shown once per start: "storage is full"
        game.Host.Run(seconds: .5);
        game.SavePicture("Save-full-question");
        // Rejects the question about leaving, so the game goes on and has to show the sign.
        game.Click(Dialog.RejectButton);
        _ = game.Kingdom;
        game.SavePicture("Save-full");
        Assert.NotNull(game.Shown<SaveFailureIndicator>());
        Assert.False(IsQuitting);

        disk.Refusal = _ => null;
        Get<Application>().AskToQuit();
        game.Host.Run(seconds: .1);
        // As soon as the disk takes the progress, the sign goes and the quit needs no further
        // question.
        Assert.Null(game.Shown<SaveFailureIndicator>());
        Assert.True(IsQuitting);
    }

    [Fact]
    public void Whoever_is_asked_leaves_as_soon_as_the_disk_has_his_progress()
    {
        PlayUntilSaved(gold: 7);
        Get<UnsavedProgressGuard>().Watch();
        disk.Refusal = _ => new IOException("no space");
        Get<Application>().AskToQuit();
        game.Host.Run(seconds: 3);
        Assert.False(IsQuitting);
        disk.Refusal = _ => null;
        game.Until(() => IsQuitting, "the end");
    }

    [Fact]
    public void Where_no_question_can_open_the_window_closes_once_the_sign_was_seen()
    {
        PlayUntilSaved(gold: 7);
        Get<UnsavedProgressGuard>().Watch();
        // This dialog stays open and keeps the question about unsaved progress from appearing.
        CharacterAlertDialog.LoadForceResetDialog();
        disk.Refusal = _ => new IOException("no space");
        Get<Application>().AskToQuit();
        game.Host.Run(seconds: .5);
        // The first wish to leave is held back while the sign is shown. The second one, half a
        // second later, is granted.
        Assert.False(IsQuitting);
        Get<Application>().AskToQuit();
        Assert.True(IsQuitting);
    }

    T Get<T>() where T : class => game.Host.Services.Get<T>();

    Task<bool> Start()
    {
        game = new(Stage.MinAspect, disk);
        // The inner task is handed back unfinished when a dialog waits for its answer.
        return game.Host.Run(() => Task.FromResult(Get<SavedGameOpener>().Open()));
    }

    void PlayUntilSaved(int gold)
    {
        Assert.True(Start().IsCompletedSuccessfully);
        Get<IMutableLocalPlayerProvider>().TriggerReady();
        Get<GameFlow>().SetInitialParty(Hero);
        Player!.data.gold = gold;
        Get<ISaveGameService>().AppGoingToBackgroundSave();
    }
}
