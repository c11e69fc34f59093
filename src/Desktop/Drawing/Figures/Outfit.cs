using Framework.Graphics;

namespace Desktop.Drawing.Figures;

/// <summary>What one figure wears, sewn together: all that shares a material is drawn as one piece.</summary>
internal sealed class Outfit(FigureMeshes meshes)
{
    private List<(string Mesh, Material Material)> worn = [];
    private List<(string Mesh, Material Material)> sewn = [];

    public List<(FigureMeshes.Entry Mesh, Material Material)> Pieces { get; } = [];

    public void Add(string mesh, Material material) => worn.Add((mesh, material));

    /// <summary>Call it when everything is added: it sews anew only when something has changed since the last picture.</summary>
    public void Finish()
    {
        if (!IsSame())
        {
            Pieces.Clear();
            foreach (var group in worn.GroupBy(static part => (part.Material, FigureMeshes.IsCutOut(part.Mesh))))
                if (meshes.Find(string.Join('+', group.Select(static part => part.Mesh))) is { } piece)
                    Pieces.Add((piece, group.Key.Material));
        }
        (worn, sewn) = (sewn, worn);
        worn.Clear();
    }

    private bool IsSame()
    {
        if (worn.Count != sewn.Count)
            return false;
        for (var index = 0; index < worn.Count; index++)
            if (worn[index].Material != sewn[index].Material || worn[index].Mesh != sewn[index].Mesh)
                return false;
        return true;
    }
}
