using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Avatars;
using Game.Battles.Map;
using Game.Characters;
using Game.Heroes.Displays;
using Game.Heroes.Lists;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Widgets.Backgrounds;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Stages;

/// Up to five enemies before their scenery, the first of them in the middle and in front. A tap opens the card of one.
public sealed class CharacterPreviewsContainerView : Component
{
    public const int MAX_CHARACTERS = 5;
    const float Step = 112, Scale = 1.2f, BigScale = .9f, LeaderScale = 1.25f;

    [Inject] readonly IHeroesMemoryPool pool = null!;
    [Inject] readonly CharacterCards cards = null!;
    IReadOnlyList<ICharacter> characters = [];
    CancellationTokenSource? loading;

    public required Painting background { get; init; }

    /// In the order of the characters.
    public required HeroHolder[] characterPreviews { get; init; }

    string PoolTag => field ??= $"{nameof(CharacterPreviewsContainerView)}_{Object.Id}";

    public static CharacterPreviewsContainerView Build(IPlaced at)
    {
        var root = at.Child("Enemies");
        var background = root.Child("Scenery").Add(new Painting()).Fill();
        // Who is built later stands further in front.
        var previews = Enumerable.Range(0, MAX_CHARACTERS).Select(_ => HeroHolder.Build(root, width: 104, height: 140, textSize: 20)).Reverse();
        return root.Add(new CharacterPreviewsContainerView { background = background, characterPreviews = [.. previews] });
    }

    public Task PreloadBackground(BattleScenery battleScenery) => Object.Scene!.Pictures.Ready(PictureOf(battleScenery), Object.Size);

    public void LoadCharacters(IReadOnlyList<ICharacter> enemies, BattleScenery battleScenery)
    {
        characters = [.. enemies.Take(MAX_CHARACTERS)];
        background.Show(PictureOf(battleScenery));
        if (IsOn) ShowCharacters();
    }

    protected override void OnEnable() => ShowCharacters();

    protected override void OnDisable() => Release();

    void ShowCharacters()
    {
        Release();
        var token = (loading = new()).Token;
        foreach (var (place, holder) in characterPreviews.Index())
        {
            holder.Object.SetActive(place < characters.Count);
            if (place >= characters.Count) continue;
            var (enemy, steps) = (characters[place], StepsFromMiddle(place));
            holder.Bottom(x: steps * Step, y: 86 + Math.Abs(steps) * 6);
            holder.InitFromPool(token, PoolTag, enemy, new()
            {
                scale = (enemy.BaseData.IsBigCharacter ? BigScale : Scale) * (steps == 0 || enemy.Type == CharacterTypes.CharacterTypeBoss ? LeaderScale : 1),
                showLevel = true,
                showStars = true,
                showClass = true,
                onClick = tapped => cards.ShowPreview(tapped, characters),
            }).Forget();
        }
    }

    /// Left and right in turn; an even number has nobody in the very middle.
    float StepsFromMiddle(int place) => (place + 1) / 2 * (place % 2 == 0 ? 1 : -1) + (characters.Count % 2 == 0 ? .5f : 0);

    void Release()
    {
        loading?.Cancel();
        pool.DespawnAllByTag(PoolTag);
    }

    static SceneryPanel PictureOf(BattleScenery scenery) => new(PanelBackgroundsData.All.Backgrounds[scenery], IsShaded: false, IsClosed: false);
}
