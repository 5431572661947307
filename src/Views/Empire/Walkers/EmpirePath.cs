using System.Numerics;

namespace Game.Empire.Walkers;

/// A walk from one door to another. It is open when the buildings at its ends stand.
sealed record EmpirePath(Vector2[] Nodes, IStructureManager[] ReferencedStructures, int MaxFollowers)
{
    public int Followers { get; set; }

    public bool HasRoom
    {
        get
        {
            foreach (var structure in ReferencedStructures)
                if (structure.Level < 1) return false;
            return MaxFollowers == 0 || Followers < MaxFollowers;
        }
    }
}
