/*
 * Builds a row of three star icons for a StarsController; at size 100 they are moved by -86, 0 and
 * 86, which fills the row's width of 272.
 */
using Engine;
using Engine.Building;
using Game.Kit;

namespace Game.Campaign;

public static class StageStarsElements
{
    extension(ISceneElement parent)
    {
        public StarsController StageStars(float size)
        {
            var row = parent.Child("Stars").Center(size * 2.72f, size);
            return row.Add(new StarsController
            {
                starImages = [.. Enumerable.Range(-1, 3).Select(index => row.Icon("star", size).Move(x: index * size * .86f))]
            });
        }
    }
}
