using Game.Characters;
using Game.Saves;

namespace Game.Players;

public interface IPlayerFactory
{
    /// The player at this device.
    Player Create(PlayerSaveData savedData);

    /// Somebody else who has a record.
    Player Create(PlayerData data, IPlayer? originalPlayer = null);

    /// A copy for a battle, with these characters only.
    Player Create(IEnumerable<ICharacter> characters, int nextRecruitSerialId, IPlayer? originalPlayer);
}
