using Engine;
using Engine.Building;
using Engine.Input;

namespace Game.Avatars.Slots;

public static class SlotWords
{
    extension(IPlaced at)
    {
        /// The feet stand in the middle of its lower edge; it takes touches as far as it reaches.
        public LoadCharacterAvatar AvatarSlot(float width, float height)
        {
            var area = at.Child("Avatar").Add(new TouchArea()).Bottom(width, height);
            var slot = area.Child("Feet").Bottom(0, 0).Add(new LoadCharacterAvatar());
            area.Touchable().Clicked += slot.AvatarClicked;
            return slot;
        }
    }
}
