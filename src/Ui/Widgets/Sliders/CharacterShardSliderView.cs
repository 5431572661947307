using Engine;
using Engine.Drawing;
using Engine.Input;
using Game.Characters;
using Game.Characters.Definitions;
using Game.Players;
using Game.StaticData;
using Game.StaticData.Colors;
using Game.StaticData.Economy;
using Game.Widgets.Pictures;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Widgets.Sliders;

/// Shows the player's shards of a hero or dragon, and the number needed to summon the hero or to reach the dragon's next rank.
public sealed class CharacterShardSliderView : Component
{
    const int Nobody = -1;
    [Inject] readonly IPlayerShardsManager playerShardsManager = null!;
    [Inject] readonly IColorsLibrary colorsLibrary = null!;
    [Inject] readonly ILocalPlayerProvider localPlayerProvider = null!;
    int displayedCharacterId = Nobody;

    /// Raised with the character's id when the player clicks to get more shards.
    public event Action<int>? MoreRequested;

    public required GenericAnimatedSliderView slider { get; init; }
    public required SpriteGraphic shardImage { get; init; }
    public required AssetSpriteHolder assetSpriteHolder { get; init; }
    public required Button mainButton { get; init; }
    public required Button plusButton { get; init; }

    public void DisplayForCharacterId(int characterId)
    {
        displayedCharacterId = characterId;
        var character = DataLoader.gamesStaticData.CharactersBaseData.GetCharacterBaseById(characterId);
        var color = colorsLibrary.ColorForRarity(character.Rarity);
        slider.Init(new(NeededShards(character) is { } needed
            ? new(0, needed, playerShardsManager.GetShardCount(characterId), color, textFormat: GenericAnimatedSliderViewModel.DEFAULT_TEXT_FORMAT)
            : new(0, 1, 1, color, textFormat: "General.Max".Translate().InCapitals())));
        assetSpriteHolder.LoadSprite(SpriteAddressLocator.ShardByClassName(character, nameof(shardImage)), shardImage.Show);
    }

    protected override void OnEnable()
    {
        ListenWhileOn(() => mainButton.Clicked += RequestMore, () => mainButton.Clicked -= RequestMore);
        ListenWhileOn(() => plusButton.Clicked += RequestMore, () => plusButton.Clicked -= RequestMore);
    }

    void RequestMore()
    {
        if (displayedCharacterId != Nobody) MoreRequested?.Invoke(displayedCharacterId);
    }

    /// The number of shards needed to summon the hero, or for the dragon's next rank. Null for dragons that have reached their highest rank.
    int? NeededShards(CharacterBaseData character)
    {
        if (!character.IsDragon) return playerShardsManager.GetShardsCost(character);
        var rank = localPlayerProvider.LocalPlayer?.CharactersLookupService.CharactersByBaseId.Get(character.id)?.Rank ?? 0;
        return rank < DragonUpgradeCosts.MaxRank
            ? DataLoader.GameEconomyData.dragonUpgradeCosts.GetCostPerRarity(character.Rarity).GetCostPerRank(rank + 1).shardsCost
            : null;
    }
}
