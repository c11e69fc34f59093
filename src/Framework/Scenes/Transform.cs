using System.Numerics;

namespace Framework;

/// <summary>
/// Where an object stands, how it is turned and how large it is. World units, y up, left-handed:
/// yaw 0 looks towards +z, yaw 90 towards +x.
/// </summary>
public sealed class Transform
{
    private const float DegreesToRadians = MathF.PI / 180;

    private readonly List<Transform> children = [];
    private Vector3 localPosition;
    private Quaternion localRotation = Quaternion.Identity;
    private Vector3 localScale = Vector3.One;
    private Matrix4x4 world = Matrix4x4.Identity;
    private bool worldIsStale = true;

    // The pose before the current tick's first change, so that drawing can blend between two ticks.
    private long changedInTick = -1;
    private Vector3 earlierPosition;
    private Quaternion earlierRotation;

    private IPoseSource? source;

    internal Transform(SceneObject owner) => Object = owner;

    public SceneObject Object { get; }

    public Transform? Parent { get; private set; }

    internal ITransformWatcher? Watcher { get; set; }

    public IReadOnlyList<Transform> Children => children;

    public Vector3 LocalPosition
    {
        get
        {
            AskSource();
            return localPosition;
        }
        set
        {
            RememberEarlierPose();
            localPosition = value;
            MarkStale();
            Watcher?.PoseChanged();
        }
    }

    public Quaternion LocalRotation
    {
        get
        {
            AskSource();
            return localRotation;
        }
        set
        {
            RememberEarlierPose();
            localRotation = value;
            MarkStale();
            Watcher?.PoseChanged();
        }
    }

    public Vector3 LocalScale
    {
        get => localScale;
        set
        {
            localScale = value;
            MarkStale();
            Watcher?.PoseChanged();
        }
    }

    public Matrix4x4 World
    {
        get
        {
            if (worldIsStale)
            {
                AskSource();
                world = LocalMatrix(localPosition, localRotation);
                if (Parent != null)
                    world *= Parent.World;
                worldIsStale = false;
            }
            return world;
        }
    }

    public Vector3 Position
    {
        get => Parent == null ? localPosition : World.Translation;
        set => LocalPosition = Parent == null ? value : Vector3.Transform(value, Inverse(Parent.World));
    }

    public Quaternion Rotation
    {
        get => Parent == null ? localRotation : Quaternion.Normalize(Parent.Rotation * LocalRotation);
        set => LocalRotation = Parent == null ? value : Quaternion.Normalize(Quaternion.Inverse(Parent.Rotation) * value);
    }

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    /// <summary>Turns by pitch (x), yaw (y) and roll (z) in degrees, rolled first and yawed last.</summary>
    public static Quaternion Turn(float pitch, float yaw, float roll) =>
        Quaternion.CreateFromYawPitchRoll(yaw * DegreesToRadians, pitch * DegreesToRadians, roll * DegreesToRadians);

    /// <summary>The turn that looks along a direction with the head up.</summary>
    public static Quaternion Look(Vector3 direction)
    {
        var flat = MathF.Sqrt(direction.X * direction.X + direction.Z * direction.Z);
        var yaw = MathF.Atan2(direction.X, direction.Z);
        var pitch = MathF.Atan2(-direction.Y, flat);
        return Quaternion.CreateFromYawPitchRoll(yaw, pitch, 0);
    }

    public void LookAt(Vector3 target) => Rotation = Look(target - Position);

    /// <summary>Puts the object somewhere else at once: drawing shows a cut, not a move.</summary>
    public void Place(Vector3 position, Quaternion rotation)
    {
        Position = position;
        Rotation = rotation;
        changedInTick = -1;
    }

    public Vector3 PointToWorld(Vector3 local) => Vector3.Transform(local, World);

    public Vector3 PointToLocal(Vector3 worldPoint) => Vector3.Transform(worldPoint, Inverse(World));

    public void SetParent(Transform? parent, bool keepWorldPose = true)
    {
        if (parent == Parent)
            return;
        for (var ancestor = parent; ancestor != null; ancestor = ancestor.Parent)
            if (ancestor == this)
                throw new ArgumentException($"{Object.Name} can't hang under its own child {parent!.Object.Name}");

        var (position, rotation) = (Position, Rotation);
        var earlier = Parent;
        Parent?.children.Remove(this);
        Parent = parent;
        parent?.children.Add(this);
        MarkStale();
        if (keepWorldPose)
            Place(position, rotation);
        Object.ParentChanged();
        earlier?.Watcher?.ChildrenChanged();
        parent?.Watcher?.ChildrenChanged();
        Watcher?.ParentChanged();
    }

    /// <summary>The place among its siblings, which is also the order in which widgets are drawn.</summary>
    public int SiblingIndex
    {
        get => Parent?.children.IndexOf(this) ?? 0;
        set
        {
            if (Parent == null)
                return;
            Parent.children.Remove(this);
            Parent.children.Insert(Math.Clamp(value, 0, Parent.children.Count), this);
            Parent.Watcher?.ChildrenChanged();
        }
    }

    /// <summary>The world matrix somewhere between the last tick (0) and this one (1), for drawing only.</summary>
    public Matrix4x4 WorldBetweenTicks(float blend)
    {
        if (source != null && Parent != null)
        {
            var (position, rotation) = source.BetweenTicks(blend);
            return LocalMatrix(position, rotation) * Parent.WorldBetweenTicks(blend);
        }
        var local = changedInTick == Framework.World.Current.TickCount
            ? LocalMatrix(Vector3.Lerp(earlierPosition, localPosition, blend), Quaternion.Slerp(earlierRotation, localRotation, blend))
            : LocalMatrix(localPosition, localRotation);
        return Parent == null ? local : local * Parent.WorldBetweenTicks(blend);
    }

    /// <summary>From now on the source says where the object is; what is set by hand holds until it moves again.</summary>
    internal void Follow(IPoseSource poses)
    {
        source = poses;
        // A hand is given the ball in the middle of play.
        children.EnsureCapacity(1);
        MarkStale();
    }

    internal void MarkStale()
    {
        if (worldIsStale)
            return;
        worldIsStale = true;
        foreach (var child in children)
            child.MarkStale();
    }

    private void AskSource()
    {
        if (source != null && worldIsStale)
            (localPosition, localRotation) = source.Now;
    }

    private Matrix4x4 LocalMatrix(Vector3 position, Quaternion rotation)
    {
        var matrix = Matrix4x4.CreateFromQuaternion(rotation);
        if (localScale != Vector3.One)
            matrix = Matrix4x4.CreateScale(localScale) * matrix;
        matrix.Translation = position;
        return matrix;
    }

    private void RememberEarlierPose()
    {
        var tick = Framework.World.Current.TickCount;
        if (changedInTick == tick)
            return;
        changedInTick = tick;
        earlierPosition = localPosition;
        earlierRotation = localRotation;
    }

    private static Matrix4x4 Inverse(in Matrix4x4 matrix) =>
        Matrix4x4.Invert(matrix, out var inverse) ? inverse : Matrix4x4.Identity;
}
