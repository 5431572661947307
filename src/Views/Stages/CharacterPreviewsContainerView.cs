using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Art;
using Game.Art.Landscapes;
using Game.Avatars;
using Game.Battles.Board;
using Game.Characters;
using Game.Heroes.Card;
using Game.Heroes.Displays;
using Game.Heroes.Lists;
using Game.Kit.Surfaces;
using Game.Widgets.Backgrounds;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Stages;

/// Shows up to five enemies in front of the stage's landscape, with the first one in the centre. A click shows an enemy's details.
public sealed class CharacterPreviewsContainerView : Component
{
    public const int MAX_CHARACTERS = 5;
    const float RowWidth = 560, Width = 102, BigWidth = 200, Scale = 1.2f, LeaderScale = 1.45f, BossScale = 1.2f, BigScale = .7f;
    const float DefaultShadow = 50;

    [Inject] readonly IHeroesMemoryPool pool = null!;
    [Inject] readonly CharacterCardOpener cards = null!;
    IReadOnlyList<ICharacter> characters = [];
    CancellationTokenSource? loading;

    public required SpriteGraphic background { get; init; }

    /// The places for the enemies of the stage. The first enemy stands in the centre.
    public required HeroHolder[] characterPreviews { get; init; }

    string PoolTag => field ??= $"{nameof(CharacterPreviewsContainerView)}_{Object.Id}";

    public static CharacterPreviewsContainerView Build(ISceneElement parent)
    {
        var root = parent.Child("Enemies");
        var background = root.Child("Scenery").Add(new SpriteGraphic()).Fill();
        // Created in reverse order, since later objects are drawn in front.
        HeroHolder[] previews = [.. Enumerable.Range(0, MAX_CHARACTERS).Select(_ => HeroHolder.Build(root, width: 104, height: 140, textSize: 20)).Reverse()];
        // Drawn above all characters, so that none of them covers a class icon.
        root.Add(new Canvas { IsGroup = true, IsInline = true });
        foreach (var preview in previews) preview.characterClassAndTypeIcon.Object.Add(new Canvas { Order = 1 });
        return root.Add(new CharacterPreviewsContainerView { background = background, characterPreviews = previews });
    }

    public Task PreloadBackground(IBattleStageData stage) => Object.Scene!.Pictures.Ready(PictureOf(stage), Object.Size);

    public void LoadCharacters(IReadOnlyList<ICharacter> enemies, IBattleStageData stage)
    {
        characters = [.. enemies.Take(MAX_CHARACTERS)];
        background.Show(PictureOf(stage));
        if (IsOn) ShowCharacters();
    }

    protected override void OnEnable() => ShowCharacters();

    protected override void OnDisable() => Release();

    void ShowCharacters()
    {
        Release();
        var token = (loading = new()).Token;
        foreach (var (index, holder) in characterPreviews.Index())
        {
            holder.Object.SetActive(index < characters.Count);
            if (index >= characters.Count) continue;
            var enemy = characters[index];
            var isLeader = index == 0 && (characters.Count % 2 == 1 || enemy.Type == CharacterTypes.CharacterTypeBoss);
            holder.characterStars.Object.Scale = new(DistanceFactor);
            holder.Bottom(x: MiddleOf(index), y: 86 + Math.Abs(OffsetOf(index)) * 6);
            holder.InitFromPool(token, PoolTag, enemy, new()
            {
                scale = ScaleOf(enemy, isLeader),
                showLevel = true,
                showStars = true,
                showClass = true,
                onClick = tapped => cards.Show(tapped, characters, CardViewMode.PreBattlePreview),
            }).Forget();
        }
    }

    /// The scale of an enemy in the stage dialog. Leaves room for a line of text above the tallest ones.
    static float ScaleOf(ICharacter enemy, bool isLeader) => enemy switch
    {
        { IsBigCharacter: true } => BigScale,
        { Type: CharacterTypes.CharacterTypeBoss } => BossScale,
        _ => isLeader ? LeaderScale : Scale,
    };

    /// The place of an enemy in the row of the stage dialog, relative to the first enemy in the middle. The others stand alternately on both sides.
    static int OffsetOf(int index) => (index + 1) / 2 * (index % 2 == 0 ? 1 : -1);

    /// The factor by which the distances between the enemies in a stage's dialog are reduced if there isn't enough room for large ones.
    float DistanceFactor => Math.Min(1, RowWidth / characters.Sum(WidthOf));

    static float WidthOf(ICharacter enemy) =>
        enemy.IsBigCharacter ? BigWidth : Width + Math.Max(0, Cast.Figure(enemy.CharClass).ShadowBounds.Width - DefaultShadow) * Scale;

    float MiddleOf(int index)
    {
        var before = characters.Where((_, other) => OffsetOf(other) < OffsetOf(index)).Sum(WidthOf);
        return (before + (WidthOf(characters[index]) - characters.Sum(WidthOf)) / 2) * DistanceFactor;
    }

    void Release()
    {
        loading?.Cancel();
        pool.DespawnAllByTag(PoolTag);
    }

    /// The background of the enemies in the stage dialog: a landscape, or a preview of the board if the stage has its own scenery.
    static SceneryPanel PictureOf(IBattleStageData stage) => new(
        stage.SceneryName is null ? new LandscapePicture(PanelBackgroundsData.All.backgrounds[stage.BattleScenery])
        : new StagePreviewPicture(Scenery.Of(stage)),
        IsShaded: false, IsClosed: false);
}
