using Framework.Graphics;

namespace Framework.Animation;

/// <summary>A part of a figure that bends with its bones: a shirt, a head, a pair of pads. It sits on a child of the figure.</summary>
public sealed class SkinnedModel : Drawable<SkinnedModel>
{
    private Animator? animator;

    /// <summary>The name of the mesh, such as "shirt" or "helmet".</summary>
    public string Mesh { get; set; } = "";

    public Material Material { get; set; } = new();

    /// <summary>Only a head has one.</summary>
    public FaceShape? Face { get; set; }

    /// <summary>What this is seen to move with: the figure that it belongs to, or that one's double.</summary>
    public Animator? Animator => Wearer?.Double ?? Wearer;

    private Animator? Wearer => animator is { IsAlive: true } ? animator : animator = Object.GetComponentInParents<Animator>();
}
