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

/// Displays a character on the map with its health bar and labels. Its origin is at the character's feet.
public sealed class HeroVisuals : Component, ILateUpdate
{
    const float FadeSpeed = 3.5f;
    const float BarBelowFeet = 9, LabelsAboveHead = 10, BossBarHeight = 38, BarWidthPerTile = 84;

    /// The displayed height of a character on the board. OnTheBoard is the scale of all characters except for dragons; the others are limits, so that large
    /// ones fill their tiles, and nobody covers the feet of characters behind him.
    const float OnTheBoard = .86f, MinHeightPerTile = 104, MaxHeightPerTile = 118, MaxDragonHeightPerTile = 165;

    /// The clickable area of a character on the board: its width for each tile that he covers, its extent below his feet, and its extent above his tiles. The
    /// last one is negative, so that the tile behind his head stays clickable.
    const float BodyWidthPerTile = 76, BelowFeet = 20, BodyAboveTiles = -12;

    /// The area of the face, relative to the character's height: its width, and the distances of its lower and upper edge from the feet.
    const float FaceWidth = .45f, FaceFoot = .45f, FaceTop = .9f;

    /// The speed at which a health bar moves up or down so that it doesn't cover other characters' faces, in scene units per second.
    const float BarSpeed = 160;
    bool isGreyDue;

    public required ICharacter Hero { get; init; }
    public required BattleCharacterUIOverlay uiOverlay { get; init; }
    public required QueueEmitter queueEmitter { get; init; }
    public required HeroSFX heroSfx { get; init; }
    public required HeroParticleEffects heroEffects { get; init; }
    public required Canvas mainSortingGroup { get; init; }
    public required Canvas overlayCanvas { get; init; }

    /// The animated figure of the character. Null until it is loaded.
    public AvatarAnimationParams? Avatar { get; private set; }
    public HeroAnimations HeroAnimations => Avatar!.Animations;

    /// True if the character can't do anything else in this turn.
    public bool IsGrey { get; private set; }

    public float Height => Avatar!.Height * Avatar.Object.Scale.Y;

    /// The area of the character's face in scene coordinates.
    public SKRect Face => Part(FaceFoot, FaceTop);
    public SKRect Body => Part(0, FaceFoot);

    public bool IsVisible
    {
        get => mainSortingGroup.Visible;
        set => mainSortingGroup.Visible = overlayCanvas.Visible = value;
    }

    /// Creates the visuals. They are invisible until the character is loaded.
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
            IsVisible = false,
        });
        parent.Object.Add(root);
        return visuals;
    }

    /// Loads the character from the pool. Even if this is cancelled, the caller must return the character to the pool.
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
        var (wanted, most) = Hero.IsDragon ? (Avatar.Height, MaxDragonHeightPerTile) : (Avatar.Height * OnTheBoard, MaxHeightPerTile);
        Avatar.Object.Scale *= Math.Clamp(wanted, tiles > 1 ? MinHeightPerTile * tiles : 0, most * tiles) / Avatar.Height;
        if (isBoss) uiOverlay.Center(BarWidthPerTile * tiles, BossBarHeight);
        else uiOverlay.Center(BarWidthPerTile * tiles);
        uiOverlay.Move(x: 3, y: -BarBelowFeet);
        queueEmitter.Move(y: Height + LabelsAboveHead);
        HeroAnimations.SetIdleVariant(Hero.IsDragon ? IdleAnimationVariant.Variant1 : IdleAnimationVariant.Default);
        ToggleGrayScale(false);
    }

    /// Fades the character in, then shows its health bar.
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

    /// Makes the character grey after its current animation, or restores its normal appearance.
    public void ToggleGrayScale(bool isGrayScale)
    {
        IsGrey = isGrayScale;
        isGreyDue = isGrayScale && Avatar?.Animations.IsIdleOrGone() == false;
        if (!isGreyDue) SetAppearance(isGrayScale ? HeroMaterialTypes.Grayscale : (HeroMaterialTypes)Hero.AppearanceMaterialType);
    }

    /// Moves the health bar up if it would cover the face of a character in front.
    public void KeepBarOffFaces(Dictionary<ICharacter, HeroVisuals>.ValueCollection all)
    {
        if (Avatar is null) return;
        var (foot, half) = (-BarBelowFeet, uiOverlay.Object.Size.Y / 2);
        var wanted = foot;
        foreach (var other in all)
        {
            var delta = other.Object.Position - Object.Position;
            if (delta.Y < 0 && other is { IsVisible: true, Avatar: not null } && Math.Abs(delta.X) < (uiOverlay.Object.Size.X + FaceWidth * other.Height) / 2)
                wanted = Math.Max(wanted, delta.Y + FaceTop * other.Height + half);
        }
        wanted = Math.Min(wanted, Math.Max(foot, FaceFoot * Height - half));
        var (place, step) = (uiOverlay.Object.Position, BarSpeed * Loop.Delta);
        uiOverlay.Object.Position = place with { Y = place.Y + Math.Clamp(wanted - place.Y, -step, step) };
    }

    public void SetAppearance(HeroMaterialTypes appearanceMaterial) => Avatar?.Colors.SetAppearance(appearanceMaterial);

    /// True if this position is on the character's clickable area.
    public bool Covers(Vector2 place)
    {
        var (seen, size) = (place - Object.Position, Hero.BaseData);
        var height = Math.Min(Height, size.TileHeight * BoardLayout.TileSize.Y + BodyAboveTiles);
        return Math.Abs(seen.X) <= BodyWidthPerTile * Math.Max(size.TileWidth, size.TileHeight) / 2 && seen.Y >= -BelowFeet && seen.Y <= height;
    }

    /// The part of the character between two heights, given as shares of its total height from the feet up. As wide as the face.
    SKRect Part(float foot, float top)
    {
        var (from, to) = (Object.ToWorld(new(-FaceWidth / 2 * Height, foot * Height)), Object.ToWorld(new(FaceWidth / 2 * Height, top * Height)));
        return new(from.X, from.Y, to.X, to.Y);
    }

    /// Sorts the character by its current position, so that it passes correctly behind and in front of others.
    public void LateUpdate()
    {
        mainSortingGroup.Order = overlayCanvas.Order = BoardLayout.SortingOrderAt(Object.Position.Y);
        if (isGreyDue) ToggleGrayScale(true);
    }
}
