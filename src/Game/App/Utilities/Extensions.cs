namespace Game.App.Utilities;

public static class Extensions
{
    public static T GetOrAddComponent<T>(this SceneObject place)
        where T : Component, new() => place.GetComponent<T>() ?? place.AddComponent<T>();

    public static T AddOrGetComponent<T>(this Component beside)
        where T : Component, new() => beside.Object.GetOrAddComponent<T>();

    /// <summary>Destroys everything in an object, but for the children at the excepted places.</summary>
    public static void RemoveChildrens(this Transform transform, params int[] exclude)
    {
        for (var index = 0; index < transform.Children.Count; index++)
            if (!exclude.Contains(index))
                transform.Children[index].Object.Destroy();
    }

    /// <summary>Exchanges two entries; false when one of the places lies outside the list.</summary>
    public static bool Swap<T>(this IList<T> list, int a, int b)
    {
        if (a < 0 || b < 0 || a >= list.Count || b >= list.Count)
            return false;
        (list[a], list[b]) = (list[b], list[a]);
        return true;
    }

    /// <summary>The value that lies so many percent of the way between two others.</summary>
    public static float GetPercentageValue(float per, float min, float max) => (max - min) * per / 100 + min;
}
