using System.Numerics;

namespace Game.Empire.Walkers;

/// The path of wandering heroes between two doors. Only used if the buildings at both ends exist. MaxFollowers is the number of heroes who can use it at the
/// same time, 0 for any number.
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
