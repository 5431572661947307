using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Avatars;
using Game.Battles.Board.Overlay;
using Game.Characters;
using SkiaSharp;
using static Game.Widgets.Colors.IHeroMaterialsContainer;

namespace Game.Battles.Board;

/// Carries the avatar of one character over the map, with its overlay and its labels. Its origin is where the feet stand.
public sealed class HeroVisuals : Component, ILateUpdate
{
    const float FadeSpeed = 3.5f;
    const float BarBelowFeet = 9, LabelsAboveHead = 10, BossBarHeight = 38, BarWidthPerTile = 84;

    /// However they are drawn, big ones fill their tiles, and nobody reaches higher than the feet of whoever stands behind.
    const float OnTheBoard = .86f, LeastHeightPerTile = 104, MostHeightPerTile = 118, MostDragonHeightPerTile = 165;

    /// A head reaches into the tile behind it; the rest of that tile must stay free for taps.
    const float BodyWidthPerTile = 76, BelowFeet = 20, BodyAboveTiles = -12;

    /// In shares of its height.
    const float FaceWidth = .45f, FaceFoot = .45f, FaceTop = .9f;

    /// In pixels of the board each second.
    const float BarSpeed = 160;
    bool isGreyDue;

    public required ICharacter Hero { get; init; }
    public required BattleCharacterUIOverlay uiOverlay { get; init; }
    public required QueueEmitter queueEmitter { get; init; }
    public required HeroSFX heroSfx { get; init; }
    public required HeroParticleEffects heroEffects { get; init; }
    public required Canvas mainSortingGroup { get; init; }
    public required Canvas overlayCanvas { get; init; }

    /// None until it is loaded.
    public AvatarAnimationParams? Avatar { get; private set; }
    public HeroAnimations HeroAnimations => Avatar!.Animations;

    /// It has done what it could in this turn.
    public bool IsGrey { get; private set; }

    public float Height => Avatar!.Height * Avatar.Object.Scale.Y;

    /// In the world. Figures have large heads.
    public SKRect Face => Part(FaceFoot, FaceTop);
    public SKRect Body => Part(0, FaceFoot);

    public bool IsSeen
    {
        get => mainSortingGroup.Visible;
        set => mainSortingGroup.Visible = overlayCanvas.Visible = value;
    }

    /// Unseen, until its avatar is there.
    public static HeroVisuals Create(ISceneElement parent, ICharacter hero, Vector2 position)
    {
        var root = new SceneObject(hero.BaseData.CharClass) { Position = position };
        var overlay = root.CharacterOverlay();
        var visuals = root.Add(new HeroVisuals
        {
            Hero = hero,
            mainSortingGroup = root.Child("Figure").Add(new Canvas { Layer = SortingLayer.Characters, IsGroup = true }),
            uiOverlay = overlay,
            overlayCanvas = overlay.Object.Add(new Canvas { Layer = SortingLayer.UI }),
            queueEmitter = root.Child("Labels").OnCanvas(SortingLayer.UITopFeedback).Add(new QueueEmitter()),
            heroSfx = root.Add(new HeroSFX()),
            heroEffects = root.Add(new HeroParticleEffects()),
            IsSeen = false,
        });
        parent.Object.Add(root);
        return visuals;
    }

    /// Even one that is cancelled may have got its avatar: whoever asked gives it back.
    public async Task LoadHero(IHeroesMemoryPool heroesMemoryPool, string poolTag, bool isLocalPlayerHero, bool isBoss, CancellationToken cancellationToken)
    {
        uiOverlay.Init(Hero, isLocalPlayerHero, isBoss);
        Avatar = await heroesMemoryPool.SpawnHero(new(Hero.BaseData.id, mainSortingGroup.Object)
        {
            character = Hero,
            shouldLookRight = isLocalPlayerHero,
            heroSfx = heroSfx,
            heroParticlesEffects = heroEffects,
            heroAnimationsReferencedTransform = Object,
        }, poolTag) ?? throw new OperationCanceledException();
        cancellationToken.ThrowIfCancellationRequested();

        var tiles = Hero.BaseData.TileWidth;
        var (wanted, most) = Hero.IsDragon ? (Avatar.Height, MostDragonHeightPerTile) : (Avatar.Height * OnTheBoard, MostHeightPerTile);
        Avatar.Object.Scale *= Math.Clamp(wanted, tiles > 1 ? LeastHeightPerTile * tiles : 0, most * tiles) / Avatar.Height;
        if (isBoss) uiOverlay.Center(BarWidthPerTile * tiles, BossBarHeight);
        else uiOverlay.Center(BarWidthPerTile * tiles);
        uiOverlay.Move(x: 3, y: -BarBelowFeet);
        queueEmitter.Move(y: Height + LabelsAboveHead);
        HeroAnimations.SetIdleVariant(Hero.IsDragon ? IdleAnimationVariant.Variant1 : IdleAnimationVariant.Default);
        ToggleGrayScale(false);
    }

    /// Its overlay comes when it is there.
    public async Task FadeIn()
    {
        overlayCanvas.Enabled = false;
        await Avatar!.Colors.FadeIn(DestroyToken, FadeSpeed);
        overlayCanvas.Enabled = true;
    }

    public Task FadeOut(CancellationToken cancellationToken)
    {
        overlayCanvas.Visible = false;
        return Avatar!.Colors.FadeOut(cancellationToken, FadeSpeed);
    }

    public Task AnimateHeroDeath(CancellationToken cancellationToken)
    {
        overlayCanvas.Visible = false;
        heroSfx.Died();
        return HeroAnimations.AnimateHeroDeath(cancellationToken);
    }

    /// It ends its blow before it turns grey. With its colours it gets back what it is made of.
    public void ToggleGrayScale(bool isGrayScale)
    {
        IsGrey = isGrayScale;
        isGreyDue = isGrayScale && Avatar?.Animations.IsIdleOrGone() == false;
        if (!isGreyDue) SetAppearance(isGrayScale ? HeroMaterialTypes.Grayscale : (HeroMaterialTypes)Hero.AppearanceMaterialType);
    }

    /// Where the head of somebody nearer reaches up to its bar, that moves from the feet towards the knees: no face lies under it.
    public void KeepBarOffFaces(Dictionary<ICharacter, HeroVisuals>.ValueCollection all)
    {
        if (Avatar is null) return;
        var (foot, half) = (-BarBelowFeet, uiOverlay.Object.Size.Y / 2);
        var wanted = foot;
        foreach (var other in all)
        {
            var way = other.Object.Position - Object.Position;
            if (way.Y < 0 && other is { IsSeen: true, Avatar: not null } && Math.Abs(way.X) < (uiOverlay.Object.Size.X + FaceWidth * other.Height) / 2)
                wanted = Math.Max(wanted, way.Y + FaceTop * other.Height + half);
        }
        wanted = Math.Min(wanted, Math.Max(foot, FaceFoot * Height - half));
        var (place, step) = (uiOverlay.Object.Position, BarSpeed * Loop.Delta);
        uiOverlay.Object.Position = place with { Y = place.Y + Math.Clamp(wanted - place.Y, -step, step) };
    }

    public void SetAppearance(HeroMaterialTypes appearanceMaterial) => Avatar?.Colors.SetAppearance(appearanceMaterial);

    /// Whether a place of the field lies on its body.
    public bool Covers(Vector2 place)
    {
        var (seen, size) = (place - Object.Position, Hero.BaseData);
        var height = Math.Min(Height, size.TileHeight * BoardLayout.TileSize.Y + BodyAboveTiles);
        return Math.Abs(seen.X) <= BodyWidthPerTile * Math.Max(size.TileWidth, size.TileHeight) / 2 && seen.Y >= -BelowFeet && seen.Y <= height;
    }

    /// As wide as the face, from one share of its height to another.
    SKRect Part(float foot, float top)
    {
        var (from, to) = (Object.ToWorld(new(-FaceWidth / 2 * Height, foot * Height)), Object.ToWorld(new(FaceWidth / 2 * Height, top * Height)));
        return new(from.X, from.Y, to.X, to.Y);
    }

    /// Sorted by where it is at the moment, so that a walker passes before and behind the others.
    public void LateUpdate()
    {
        mainSortingGroup.Order = overlayCanvas.Order = BoardLayout.SortingOrderAt(Object.Position.Y);
        if (isGreyDue) ToggleGrayScale(true);
    }
}
