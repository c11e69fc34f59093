namespace Framework;

/// <summary>Is told when an object is moved or changes its place in the hierarchy.</summary>
internal interface ITransformWatcher
{
    void PoseChanged();

    void ParentChanged();

    /// <summary>Children came, went or changed their order.</summary>
    void ChildrenChanged();
}
