using Engine;
using Engine.Building;
using Game.Art;
using Game.Battles.Map;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Widgets.Backgrounds;
using Infrastructure.Localization;
using SkiaSharp;

namespace Game.Passes;

/// Creates the common parts of the screens for the Battle Pass, the Dragon Pass and the Forge Pass.
static class PassElements
{
    extension(PassPrimaryConfigObject pass)
    {
        public string Landscape
            => PanelBackgroundsData.All.backgrounds.GetValueOrDefault(pass.PanelBackground, PanelBackgroundsData.All.backgrounds[BattleScenery.Overworld]);
    }

    extension(PassType pass)
    {
        /// Describes the advantages of a pass's track over the previous one.
        public string DescribeBenefits(bool isElite) => (!isElite ? "Pass.ActivatePremiumPassInfo" : pass switch
        {
            PassType.DragonPass => "Pass.ActivateEliteDragonPassInfo",
            PassType.ForgePass => "Pass.ActivateEliteForgePassInfo",
            _ => "Pass.ActivateElitePassInfo",
        }).Translate();
    }

    extension(PassSubscriptionState state)
    {
        public RgbColor Color => state == PassSubscriptionState.Elite ? Palette.Purple : Palette.Yellow;
    }

    extension(ISceneElement parent)
    {
        /// Shows which paid track the player owns. Nothing for the free one.
        public void PassBadge(PassConfigurationsHolder passes, PassType pass, PassSubscriptionState state)
        {
            if (state == PassSubscriptionState.Free) return;
            var badge = parent.Tag($"Pass.{state}", state.Color);
            badge.Icon(state == PassSubscriptionState.Elite ? passes.GetElitePassIcon(pass) : passes.GetPremiumPassIcon(pass), 44).Left(x: -26);
        }
    }
}

/// The background below the landscape on the screen of the Battle Pass and of the other passes.
sealed record DarkBackdropPicture : WidgetSprite
{
    protected override void Draw(SurfacePainter painter, SKSize size) => painter.Fill(new RoundedRect(size, 0), Gradient.Down(Palette.Plum, Palette.Night));
}

/// The background of a pass's track, with room for the track's name at the top.
sealed record PassTrackBackgroundPicture(RgbColor Tone) : WidgetSprite
{
    public const float HeadHeight = 66;

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        const float head = HeadHeight * 1.5f, round = 34;
        var inner = painter.Frame(new RoundedRect(size, new CornerRadii(round, round, 0, 0)), Gradient.Down(Tone.Light(.12), Tone.Dark(.3)));
        painter.Fill(new RoundedRect(inner.Rect with { Bottom = head }, new CornerRadii(round - 6, round - 6, 0, 0)), Gradient.Down(Tone.Light(.34), Tone));
        painter.Fill(new RoundedRect(new SKRect(0, head, size.Width, head + 6), 0), RgbColor.Ink);
    }
}

/// The marker for a level's number. Golden if the level is reached.
sealed record PassLevelMarkerPicture(bool IsReached) : WidgetSprite
{
    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var side = size.Width * .7f;
        painter.Canvas.Save();
        painter.Canvas.Translate(size.Width / 2, size.Height / 2);
        painter.Canvas.RotateDegrees(45);
        var rgbColor = IsReached ? Palette.Yellow : (RgbColor)0x7A5FC0;
        var face = painter.Frame(new RoundedRect(new SKRect(side / -2, side / -2, side / 2, side / 2), 18), Gradient.Down(rgbColor.Light(.3), rgbColor));
        painter.Edge(face, 4, SKColors.White.WithAlpha(90));
        painter.Canvas.Restore();
    }
}

/// The line between two levels of a pass.
sealed record PassLevelLinePicture(bool IsReached) : WidgetSprite
{
    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        painter.Fill(new RoundedRect(size, 0), RgbColor.Ink);
        painter.Fill(new RoundedRect(new SKRect(6, 0, size.Width - 6, size.Height), 0), IsReached ? Palette.Yellow : (RgbColor)0x3B2A5E);
    }
}
