using Engine;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Characters.Definitions;
using Game.Kit.Surfaces;

namespace Game.Battles.Preview;

/// A row of the list from which the player picks a character to preview his abilities. Contains portrait and name.
public sealed class CharacterPickerItem : Component
{
    CharacterBaseData characterBaseData = null!;

    public event Action<CharacterBaseData>? OnClick;

    public required SpriteGraphic characterImage { get; init; }
    public required Label characterNameText { get; init; }
    public required Button button { get; init; }

    public void Init(CharacterBaseData characterBaseData)
    {
        this.characterBaseData = characterBaseData;
        characterImage.Show(new HeadPicture(characterBaseData.CharClass));
        characterNameText.Text = characterBaseData.LocalizedName;
    }

    protected override void OnCreate() => button.Clicked += () => OnClick?.Invoke(characterBaseData);
}
