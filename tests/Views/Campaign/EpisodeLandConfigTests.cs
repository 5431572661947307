/*
 * Checks that the episodes have a usable land and a complete story, and draws the lands and story
 * backdrops into two contact sheets. The first test needs a started game for its episode list and
 * stories; the second works from static configuration and content files, and Save lays its
 * pictures out in a grid.
 */
using System.Numerics;
using Engine.Drawing;
using Game.Art;
using Game.Campaign.Episodes;
using Game.Campaign.Lands;
using Game.Campaign.Stories;
using Infrastructure.Content;
using SkiaSharp;
using Tests.Players;
using Xunit;

namespace Tests.Campaign;

public class EpisodeLandConfigTests
{
    [Fact]
    public void Every_episode_has_a_land_on_which_its_discs_keep_apart_and_a_story_that_is_told()
    {
        using var started = new StartedGame(disk: GrownPlayer.Disk(1));
        foreach (var episode in started.Get<IEpisodeIndices>().Indices)
        {
            var stagePositions = EpisodeMapLayout.Upright.StagePositions(EpisodeLandConfig.Of(episode.episodeNumber), episode.stagesAmount);
            // A seat is at distance 0 from itself, so exactly one match under 100 means that no
            // other disc is too near.
            Assert.All(stagePositions, seat => Assert.Single(stagePositions, other => Vector2.Distance(seat, other) < 100));

            var steps = started.Game.Kingdom.Get<EpisodeStoryPresenter>().Of(episode.episodeNumber)!.CutsceneSteps;
            // A text equal to its key counts as missing, so exactly three steps must have words of
            // their own.
            Assert.Equal(3, steps.Count(step => step.Text != step.LocalizationKey));
            // Only the first word of a figure is looked up in the cast; the whole figure is the
            // failure message.
            Assert.All(steps.SelectMany(step => step.Figures), figure => Assert.True(Cast.Has(figure.Split(' ')[0]), figure));
        }
    }

    /// Saves pictures of all lands, and of their stories.
    [Fact]
    public void Every_land_and_every_picture_of_a_story_can_be_drawn()
    {
        Save("Lands", columns: 6, scale: .42f, [.. EpisodeLandConfig.All.Select(episodeLandConfig => new EpisodeMapBackground(episodeLandConfig.Episode, EpisodeMapLayout.Upright))]);
        Save("StoryShores", columns: 12, scale: .2f,
            [.. ContentFileReader.Named<CutsceneStep[]>("campaign/stories").SelectMany(story => story.Value.Select(step => new StoryBackdrop(int.Parse(story.Key), step.Props)))]);
    }

    static void Save(string name, int columns, float scale, StaticSprite[] pictures)
    {
        // The first picture sets the cell size for the whole sheet, so one call must not mix lands
        // and backdrops.
        var size = pictures[0] is EpisodeMapBackground ? EpisodeMapLayout.Upright.Size : StoryBackdrop.Size;
        // Whole-number division counts full rows only, so the number of pictures should be a
        // multiple of columns: 12 pictures in 6 columns give 2 rows.
        using var sheet = SKSurface.Create(new SKImageInfo((int)(columns * size.X * scale), (int)(pictures.Length / columns * size.Y * scale)));
        foreach (var (index, picture) in pictures.Index())
        {
            // Undoes scale, shift and clip after each picture; otherwise they would pile up from
            // one cell to the next.
            using var restore = new SKAutoCanvasRestore(sheet.Canvas);
            sheet.Canvas.Scale(scale);
            // With 6 columns, picture 8 goes to column 2, row 1. The shift comes after the scale,
            // so it is given in unscaled units.
            sheet.Canvas.Translate(index % columns * size.X, index / columns * size.Y);
            sheet.Canvas.ClipRect(SKRect.Create(size.X, size.Y));
            picture.Draw(sheet.Canvas, size);
        }
        using var image = sheet.Snapshot();
        using var png = image.Encode();
        Directory.CreateDirectory(Picture.Folder);
        File.WriteAllBytes(Path.Combine(Picture.Folder, $"{name}.png"), png.ToArray());
    }
}
