/*
 * Gives access to a character's saved data and derives from it how long its work lasts and whether
 * it may be sacrificed. Setters write straight into the character's Data, so no copy has to be
 * kept in step.
 */
using Infrastructure.Clocks;

namespace Game.Characters;

public static class CharacterSaveDataExtensions
{
    extension(ICharacter character)
    {
        /// The character's id, unique among the characters of its player.
        public int SerialId => character.Data.serialId;
        public int SkinId => character.Data.skinId;
        public IReadOnlyList<int> EquippedArtifacts => character.Data.equippedArtifacts ?? [];
        public bool HasArtifacts => character.EquippedArtifacts.Count > 0;

        /// The place in the party, from 0 to 4.
        public int Position
        {
            get => character.Data.positionIndex;
            set => character.Data.positionIndex = value;
        }

        public int ReservesPosition
        {
            get => character.Data.reservesIndex;
            set => character.Data.reservesIndex = value;
        }

        /// When the character's present work or training began, in Unix milliseconds.
        public long StatusStartTime
        {
            get => character.Data.statusStartTime;
            set => character.Data.statusStartTime = value;
        }

        public int StatusCostSeconds
        {
            get => character.Data.statusCostSeconds;
            set => character.Data.statusCostSeconds = value;
        }

        // The long factor keeps the product from overflowing, which int would do beyond about 24
        // days.
        public long StatusFinishTime => character.StatusStartTime + character.StatusCostSeconds * 1000L;
        // Never more than the full cost, even if the start lies in the future.
        public int StatusSecondsLeft => Math.Min(character.StatusCostSeconds, character.StatusFinishTime.LocalSecondsUntilTimestamp());
        // The start must have passed too, since work yet to begin also has seconds left.
        public bool IsCurrentlyBusy => character.StatusSecondsLeft >= 1 && character.StatusStartTime.isInPast();

        // Overwrites Position with the saved place in the reserves.
        public void SetInReservesStatus()
        {
            character.Status = CharacterWorldStatus.Reserves;
            character.Position = character.ReservesPosition;
        }

        // A temporary unlock lifts only the saved lock, not the one from the arena or an assigned
        // structure.
        public bool IsSacrificeLocked() => character is { Data.isSacrificeLocked: true, IsTemporarilyUnlocked: false }
            || character.Status == CharacterWorldStatus.RuzOriArena || !string.IsNullOrEmpty(character.AssignedStructureId);
    }
}
