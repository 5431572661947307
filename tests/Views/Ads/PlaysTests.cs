/*
 * Performs the plays in each language and gathers the labels that don't fit, so that one failure
 * lists them all. Perform runs a single play beat by beat, measures its labels, adds pictures to
 * the sheet if there is one, and checks that the play reports its end. All performances share one
 * game, so each must be over before the next begins.
 */
using Engine.Typography;
using Game.Ads;
using Game.Ads.Stage;
using Infrastructure.Content;
using Infrastructure.Localization;
using Tests.Screens;
using Xunit;

namespace Tests.Ads;

public sealed class PlaysTests
{
    const int Frames = 5;

    /// Plays each one to its end in English, and saves pictures. In other languages only the layout is checked.
    [Fact]
    public void Every_play_comes_to_its_end_and_has_room_for_its_words()
    {
        var game = new PlayedGame();
        _ = game.Kingdom;
        var plays = game.Host.Services.Get<Rows<Spot>>().Values;
        var crowded = new List<string>();
        foreach (var language in Enum.GetValues<GameLanguages>())
        {
            using var translated = Texts.Replace(language);
            // Outside English the sheet is null, which using accepts. It has room for exactly five
            // pictures per play.
            using var sheet = language == GameLanguages.English ? new SceneSheet(game.Host.Stage, plays.Count() * Frames, "Plays") : null;
            foreach (var play in plays) crowded.AddRange(Perform(game, play, sheet).Select(line => $"{language}, {play.Name}: {line}"));
        }
        Assert.Empty(game.Host.Errors);
        Assert.True(crowded.Count == 0, string.Join('\n', crowded));
    }

    static List<string> Perform(PlayedGame game, Spot play, SceneSheet? sheet)
    {
        var (crowded, hasEnded) = (new List<string>(), false);
        game.Host.Run(() => game.Host.Services.Get<IAdPresenter>().Prepare(play));
        game.Host.Services.Get<IAdPresenter>().Play(play, () => { }, () => hasEnded = true, () => { });
        foreach (var (number, step) in play.Beats.Index())
        {
            game.Host.Run(seconds: .1);
            if (sheet is not null) game.Host.Picture(SceneSheet.Scale).Dispose();            // a motion begins when it is first drawn
            // Labels are measured at six tenths of the beat. A beat of 2 seconds is run as .1, 1.1
            // and .8 seconds, which add up to its full length.
            game.Host.Run(seconds: step.Seconds * .6 - .1);
            crowded.AddRange(game.Shown<PuppetPlayView>()!.Object.GetAll<Label>(includeInactive: false).Where(SceneSheet.Overflows).Select(label => label.Text));
            if (number < Frames) sheet?.Add();
            game.Host.Run(seconds: step.Seconds * .4);
        }
        // Some time beyond the last beat, so that the end has been reported before hasEnded is
        // checked.
        game.Host.Run(seconds: .6);
        // A play with 3 beats gets 2 more pictures of its end, so that the next play starts at its
        // own place on the sheet.
        for (var i = play.Beats.Count; i < Frames; i++) sheet?.Add();
        Assert.True(hasEnded, play.Name);
        game.Tap("ActionButton");
        // A label that is too long in several beats is reported once.
        return [.. crowded.Distinct()];
    }
}
