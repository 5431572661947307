/*
 * Runs two equal scenes side by side, one with the static layer cached and one without, and
 * compares their pictures byte by byte. After each change to both scenes, several frames follow in
 * which just the small Mover goes on. The ground counts its drawings, which shows that the cached
 * scene really saved work and didn't merely look the same.
 */
using System.Numerics;
using Engine.Building;
using Engine.Drawing;
using Engine.Platform;
using SkiaSharp;
using Xunit;

namespace Tests.Engine;

/// Tests for windows without a graphics chip, which copy unchanged parts of the previous frame.
public sealed class StaticLayerCacheTests
{
    const int Frames = 6;

    [Fact]
    public void Nobody_sees_that_what_lies_still_is_copied()
    {
        var (plain, kept) = (new Place(keepsBackdrop: false), new Place(keepsBackdrop: true));
        // The first change does nothing and covers the start. The effects add up, so each later
        // change meets the state left by those before it.
        foreach (var change in new Action<Place>[]
        {
            _ => { },
            place => place.Low.Object.Position += new Vector2(7.3f, 4),
            place => place.High.Tint = SKColors.Red.WithAlpha(150),
            place => place.High.Show(new Disc(SKColors.Yellow)),
            place => place.Low.Object.SizeDelta *= 1.5f,
            place => place.High.Material = Material.Greyscale,
            place => place.Low.Object.SetActive(false),
            place => place.Game.Stage.Resize(1.5f),
        })
        {
            change(plain);
            change(kept);
            // Both sides advance by one frame per comparison, so their movers stay at the same
            // position. Six frames cover the change itself and the rest after it.
            for (var frame = 0; frame < Frames; frame++) Assert.Equal(plain.Next(), kept.Next());
        }
        // Equal pictures alone would also come from a cache that is never used.
        Assert.True(kept.Ground.Drawn < plain.Ground.Drawn / 2);
    }

    sealed class Place
    {
        public Place(bool keepsBackdrop)
        {
            Game.Stage.CachesStaticLayer = keepsBackdrop;
            var root = Game.Scene.Root;
            Ground = root.Child("Ground").Fill().Add(new Field());
            Low = root.Child("Low").Add(new SpriteGraphic()).Center(100, 80);
            High = root.Child("High").Add(new SpriteGraphic()).Center(70, 70, x: 30);
            Mover = root.Child("Mover").Add(new SpriteGraphic()).Center(50, 50);
            Low.Show(new Disc(SKColors.Blue));
            High.Show(new Disc(SKColors.Green));
            Mover.Show(new Disc(SKColors.White));
        }

        public HeadlessHost Game { get; } = new();
        public Field Ground { get; }
        public SpriteGraphic Low { get; }
        public SpriteGraphic High { get; }
        SpriteGraphic Mover { get; }

        public byte[] Next()
        {
            // Something moves in each frame, so the scene never stands still as a whole and the
            // unchanged parts must be told from the moving one.
            Mover.Object.Position += new Vector2(3, 1);
            Game.Run(seconds: 1 / 60.0);
            using var picture = Game.Picture(pixelsPerUnit: .7f);
            return picture.Bytes;
        }
    }

    sealed class Field : Graphic
    {
        public int Drawn { get; private set; }
        /// <summary>
        /// Returns the same object each time, so the ground counts as unchanged although its
        /// counter grows.
        /// </summary>
        protected override object VisualState(Vector2 size) => this;

        public override void Draw(SKCanvas canvas, Vector2 size)
        {
            Drawn++;
            canvas.DrawColor(SKColors.Brown);
        }
    }

    sealed record Disc(SKColor Colour) : StaticSprite
    {
        public override void Draw(SKCanvas canvas, Vector2 size)
        {
            // The discs let what is below shine through, so a part that is missing, drawn twice or
            // in the wrong order changes the bytes.
            using var paint = new SKPaint { IsAntialias = true, Color = Colour.WithAlpha(200) };
            canvas.DrawOval(size.X / 2, size.Y / 2, size.X / 2, size.Y / 2, paint);
        }
    }
}
