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

    /// <summary>Nothing when not so many are handed out.</summary>
    public T? GetItemAtIndex(int index) => itemsOutFromPool.ElementAtOrDefault(index);

    public T GetItemFromPool()
    {
        if (!poolItems.TryDequeue(out var item))
        {
            item = Create();
            item.Object.Name += "_new";
        }
        item.Object.IsActive = true;
        itemsOutFromPool.Add(item);
        return item;
    }

    /// <summary>Takes in also what it never handed out, but nothing twice: two rows would then be the same.</summary>
    public void ReturnItemToPool(T item)
    {
        itemsOutFromPool.Remove(item);
        if (!poolItems.Contains(item))
            Shelve(item);
    }

    public void ReturnItemAtIndex(int index)
    {
        if (GetItemAtIndex(index) is { } item)
            ReturnItemToPool(item);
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
