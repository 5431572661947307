using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Engine;
using Engine.Animation;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Particles;
using Engine.Typography;
using Game.Art;
using Game.Characters;
using Game.Empire;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.StaticData;
using Game.StaticData.Colors;
using Game.Wording;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using SkiaSharp;

namespace Game.Rewards;

/// The visible parts of a reward cell. Those that only some rewards need are created on first use.
public sealed class RewardCellVisuals
{
    /// The height of the name, which is below the cell.
    internal const float NameHeight = 28;

    const float DefaultSize = 115, GlowOpacity = .6f, BelowTag = 15, BelowCornerTag = 19;

    static readonly ParticleEmitterConfig sparks = new()
    {
        Burst = 18,
        Life = new(.5f, .9f),
        Speed = new(120, 300),
        Size = new(.5f, 1.1f),
        Spin = new(-200, 200),
        Growth = new((0, 1), (1, 0)),
    };

    readonly SpriteGraphic background;
    readonly List<SceneObject> extras = [];
    SpriteGraphic? stars, classBadge, backdrop, glow, spinner;
    Label? rankRange, topText, level, name;
    SimpleBadgeView? floating, corner, sold, fresh;
    ProgressBar? bar;
    Emitter? sparkles;

    public RewardCellVisuals(SceneObject cell, float size)
    {
        Size = size;
        Body = cell.Child("Body").Fill();
        background = Body.Child("Ground").Add(new SpriteGraphic()).Fill();
        Button = background.Clickable();
        Icon = background.Child("Icon").Add(new SpriteGraphic());
        Amount = background.Text("", Lettering).Aligned(Align.End, Align.End).AutoSize(14);
    }

    public float Size { get; }

    /// The part of a reward's cell that is animated when it appears.
    public SceneObject Body { get; }

    public Button Button { get; }
    public SpriteGraphic Icon { get; }
    public Label Amount { get; }

    public bool HasOverlay
    {
        get => backdrop is { Object.ActiveSelf: true };
        set
        {
            if (value) OnTop(Use(ref backdrop, () => background.Paint(new CellOverlay()).Fill()));
            else backdrop?.Hidden();
        }
    }

    TextStyle Lettering => TextStyles.Bright(Math.Max(20, Size * .2f));

    /// Hides all parts of the cell except for background, image and amount.
    public void Clear()
    {
        foreach (var extra in extras) extra.SetActive(false);
        Amount.Fill(inset: Size * .05f);
    }

    public void StopAnimation()
    {
        Body.Parent!.Get<Animator>()?.Stop();
        (Body.Scale, Body.Rotation) = (Vector2.One, 0);
    }

    public void ShowBackground(RgbaColor? color, ObjectRarity? gems = null)
    {
        if (color is { } tone) background.Show(new RewardCellBackground(tone.ToRgbColor(), gems));
        else background.Clear();
    }

    public void ShowPicture(StaticSprite picture, bool fillsCell) => Icon.Fill(inset: fillsCell ? 8 : Size * .18f).Show(picture);

    /// Draws the reward's image larger than usual by this factor, since scaling the finished image would blur it.
    public void Enlarge(float zoom) => Icon.Fill(inset: Size * (.5f - .32f * zoom));

    public void ShowCharacter(CharacterClasses characterClass, int? characterLevel)
    {
        Use(ref classBadge, () => background.Icon("", Size * .32f)).TopLeft(x: -4, y: -4).ShowIcon($"{characterClass}".ToLowerInvariant());
        if (characterLevel is not null)
            Use(ref level, () => background.Text("", Lettering).Aligned(Align.End, Align.Start)).Fill(inset: Size * .05f).Text = $"{characterLevel}";
    }

    /// Shows the reward's rank as stars at the lower edge of the cell, or a range of ranks. The amount is moved up to make room.
    public void ShowRanks(int lowest, int highest)
    {
        if (lowest == highest)
            Use(ref stars, () => background.Paint(new StarRow(0, 0)).Bottom(Size * .9f, Size * .2f, y: Size * .05f)).Show(new StarRow(lowest, Ascended: 0));
        else
        {
            Use(ref rankRange, () => background.Text("", Lettering).Rich().AutoSize(14).Bottom(Size * .9f, Size * .28f, y: Size * .02f)).RichText =
                $"{lowest}-{highest}{GenericInlineTextSpriteType.StarGold.ToInlineSprite(spacePrefix: false)}";
        }
        RaiseAmount(Size * .2f);
    }

    /// Shows the name of a reward below its cell.
    public void ShowName(string text)
        => Use(ref name, () => background.Text("", TextStyles.Bright(21)).AutoSize(12).Bottom(Size + 12, NameHeight, y: -NameHeight)).Text = text;

    /// Shows a text at the upper edge of the reward's cell. With `isBesideSign`, it stands at the right, beside the icon of an artifact's set; otherwise in
    /// the centre.
    public void ShowTopText(string text, bool isBesideSign)
    {
        if (text != "")
            Use(ref topText, () => background.Text("", TextStyles.Bright(20)).Rich().AutoSize(12))
                .Aligned(isBesideSign ? Align.End : Align.Middle).Top(Size * .84f, 28, y: Size * .03f).RichText = text;
    }

    public void ShowBar(float count, int needed)
    {
        if (bar is not { Object.ActiveSelf: true }) RaiseAmount(stars is { Object.ActiveSelf: true } ? Size * .2f : 12);
        Use(ref bar, () => background.ProgressBar(BarColor.Magic, part: 0).Bottom(Size * .94f, 26, y: -14));
        (bar.Part, bar.Color) = (count / needed, count >= needed ? BarColor.Ally : BarColor.Magic);
        bar.Label.Text = $"{((int)MathF.Round(count)).ToGameString()}/{needed.ToGameString()}";
    }

    public void ShowLabel(ILabeledData? label)
    {
        if (label is null) return;

        var rgbColor = label.LabelColorName is { Length: > 0 } key ? DataLoader.Table<ColorsLibraryObject>().GetColor(key).ToRgbColor() : Palette.Green;
        if (label.Type == ILabeledData.LabelType.FloatingBadge)
        {
            Write(Use(ref floating, () => NewTag().Top(y: -15)), label.Label!, rgbColor);
            MakeRoom(BelowTag);
        }
        else
        {
            Write(Use(ref corner, () => NewTag().TopLeft(x: -6, y: -12)), label.Label!, rgbColor);
            MakeRoom(BelowCornerTag);
        }
    }

    public void ShowMarks(bool isSold, bool isNew)
    {
        if (isSold) Write(Use(ref sold, () => NewTag().Center().Rotated(14)), "Completion.Sold".Translate(), Palette.Red);
        if (!isNew) return;

        Write(Use(ref fresh, () => NewTag().TopRight(x: 9, y: -12)), "General.New".Translate(), Palette.Red);
        LowerLevel(BelowCornerTag);
    }

    public void ShowSpinner(bool isWaiting)
    {
        if (isWaiting) Use(ref spinner, () => background.Spinner(Size * .4f));
        else spinner?.Hidden();
    }

    public void ShowGlow(RgbaColor? color)
    {
        if (color is not { } tone) glow?.Hidden();
        else
        {
            Use(ref glow, () => Body.Child("Glow").Add(new SpriteGraphic()).Fill(inset: Size * -.45f)).Show(new Glow(tone.ToRgbColor().Light(.3), GlowOpacity));
            glow.Object.Index = 0;
        }
    }

    public void Sparkle(RgbaColor? color)
    {
        Use(ref sparkles, () => Body.Child("Sparkles").Add(
            new Emitter(sparks) { Picture = new IconPicture("star"), PictureSize = new(Size * .25f), IsUnscaled = true, PlaysOnEnable = false }));
        sparkles.Tint = color is { } tone ? tone.ToRgbColor().Light(.7) : SKColors.White;
        sparkles.Play();
    }

    /// Moves the texts and icons at the top of the reward's cell down to this distance from its upper edge, so that the cell's badge doesn't cover them.
    void MakeRoom(float below)
    {
        topText?.Top(y: below);
        classBadge?.TopLeft(x: -4, y: below);
        LowerLevel(below);
    }

    void LowerLevel(float below) => level?.Fill(inset: Size * .05f).Move(y: Size * .05f - below);

    void RaiseAmount(float by) => Amount.Fill(inset: Size * .05f).Move(y: by);

    SimpleBadgeView NewTag()
    {
        var tag = background.Tag("", Palette.Green);
        tag.badgeText.Rich();
        return tag;
    }

    /// Writes a text on the badge of a reward's cell. Long texts are scaled down, so that the badge hardly protrudes from the cell.
    void Write(SimpleBadgeView tag, string text, RgbColor rgbColor)
    {
        tag.Init("", rgbColor);
        tag.badgeText.RichText = text;
        var width = tag.badgeText.Preferred.X + 22;
        tag.Object.SizeDelta = tag.Object.SizeDelta with { X = width };
        tag.Object.Scale = new(Math.Min(Math.Min(1, Size / DefaultSize + .12f), (Size + 10) / width));
        OnTop(tag);
    }

    static void OnTop(ISceneElement part) => part.Object.Index = int.MaxValue;

    T Use<T>([NotNull] ref T? part, Func<T> build) where T : Component
    {
        if (part is null) extras.Add((part = build()).Object);
        part.Object.SetActive(true);
        return part;
    }
}
