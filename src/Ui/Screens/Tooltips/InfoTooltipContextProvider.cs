using Game.Characters;

namespace Game.Screens.Tooltips;

/// The character and the tile to which tooltips currently refer.
public interface IInfoTootltipContextProvider
{
    ICharacter? Character { get; }
    bool IsEnemyCharacter { get; }
    string CurrentTileName { get; }
}

public interface IMutableTooltipContextProvider
{
    /// Sets the character to which tooltips refer, until PopCharacter removes it. If there are several, the one that was added last is used. Null is ignored.
    /// isEnemy determines the colour of the character's name.
    void PushCharacter(ICharacter? character, bool isEnemy);

    /// Removes a character to which tooltips refer. It needn't be the one that was added last, since screens are closed in any order.
    void PopCharacter(ICharacter? character);
    void SetCurrentTileName(string tileName);
}

public sealed class InfoTooltipContextProvider : IInfoTootltipContextProvider, IMutableTooltipContextProvider
{
    readonly List<(ICharacter Character, bool IsEnemy)> characterStack = [];

    public ICharacter? Character => characterStack.LastOrDefault().Character;
    public bool IsEnemyCharacter => characterStack.LastOrDefault().IsEnemy;
    public string CurrentTileName { get; private set; } = "";

    public void PushCharacter(ICharacter? character, bool isEnemy)
    {
        if (character is not null) characterStack.Add((character, isEnemy));
    }

    public void PopCharacter(ICharacter? character)
    {
        var index = characterStack.FindLastIndex(entry => entry.Character == character);
        if (index >= 0) characterStack.RemoveAt(index);
    }

    public void SetCurrentTileName(string tileName) => CurrentTileName = tileName;
}
