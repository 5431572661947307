using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Characters;
using Game.Widgets.Pictures;
using static Game.Wording.GameConsts.Characters;

namespace Game.Heroes.Displays;

/// A row of stars: one for each rank, with a special colour for each ascension.
public sealed class CharacterStars : Component
{
    readonly List<SpriteGraphic> starImages = [];
    ICharacter? character;
    (CharacterStarRanks Tier, int Earned, int Ascended, int Count) state;

    public bool showDisabledStars { get; init; }
    public float width { get; init; } = 35;

    /// Shows the character's stars and updates them when they change. For null, no stars are shown.
    public void Init(ICharacter? newCharacter)
    {
        Follow(newCharacter);
        if (character is not null) ShowCharacter();
        Object.SetActive(character is not null);
    }

    public void Init(int rank, int ascensionLevel)
    {
        Follow(null);
        Init(CharacterStarRanks.Gold, rank, ascensionLevel, MIN_RANK, MAX_RANK);
    }

    public void Init(CharacterStarRanks tier, int rank, int ascensionLevel, int minRank, int maxRank)
    {
        state = (tier, rank - minRank + 1, ascensionLevel, Math.Max(0, maxRank - minRank + 1));
        if (IsOn) Show();
    }

    /// The scene object of one of the stars that show the character's rank, counted from 0. Null if that star isn't visible.
    public SceneObject? GetStarTransform(int index) => starImages.ElementAtOrDefault(index)?.Object is { IsActive: true } star ? star : null;

    protected override void OnEnable() => Show();

    protected override void OnDisable()
    {
        foreach (var star in starImages) star.Hidden();
    }

    void Follow(ICharacter? next)
    {
        character = next;
        ListenUntilNext(
            () => { next?.OnRankUp += ShowCharacter; next?.OnAscended += ShowCharacter; },
            () => { next?.OnRankUp -= ShowCharacter; next?.OnAscended -= ShowCharacter; });
    }

    void ShowCharacter() => Init(CharacterStarRanks.Gold, character!.Rank, character.AscensionLevel, MIN_RANK, MAX_RANK);

    void Show()
    {
        var (active, disabled) = StarSprites.StarsByRank(state.Tier);
        for (; starImages.Count > state.Count; starImages.RemoveAt(starImages.Count - 1)) starImages[^1].Hidden().Object.Destroy();
        while (starImages.Count < state.Count) starImages.Add(this.Paint($"Star_{starImages.Count}", () => active).Center(width, width));
        foreach (var (i, star) in starImages.Index())
        {
            star.Show(i >= state.Earned ? disabled : i < state.Ascended ? StarSprites.ascendedSprite : active);
            star.Object.SetActive(i < state.Earned || showDisabledStars);
        }
    }
}
