using Framework.Ui;

namespace Game.App.Lifetime;

/// <summary>Hands out copies of a template and takes them back, so that long lists don't make their rows anew.</summary>
public sealed class MonobehaviourPool<T>
    where T : Component
{
    private readonly UiTemplate template;
    private readonly SceneObject parent;
    private readonly Queue<T> poolItems = new();
    private readonly List<T> itemsOutFromPool = [];

    public MonobehaviourPool(UiTemplate monoObject, SceneObject parent, int poolSize)
    {
        (template, this.parent) = (monoObject, parent);
        for (var count = 0; count < poolSize; count++)
            Shelve(Create());
    }

    /// <summary>What is handed out now, in the order in which it was.</summary>
    public IReadOnlyList<T> GetAllExtractedItems() => itemsOutFromPool;

    public T GetItemFromPool()
    {
        var item = poolItems.Count > 0 ? poolItems.Dequeue() : Create();
        item.Object.IsActive = true;
        itemsOutFromPool.Add(item);
        return item;
    }

    public void ReturnItemToPool(T item)
    {
        if (itemsOutFromPool.Remove(item))
            Shelve(item);
    }

    public void ReturnAllItemsToPool()
    {
        itemsOutFromPool.ForEach(Shelve);
        itemsOutFromPool.Clear();
    }

    private T Create() => template.Create<T>(parent);

    private void Shelve(T item)
    {
        item.Object.IsActive = false;
        poolItems.Enqueue(item);
    }
}
