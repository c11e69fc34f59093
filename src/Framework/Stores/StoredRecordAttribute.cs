namespace Framework.Stores;

/// <summary>
/// Marks a class or struct that the game may keep on disk. Its fields are stored by name: a new one starts with
/// what the constructor gives it, and a renamed one loses its old value.
/// </summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct, Inherited = false)]
public sealed class StoredRecordAttribute : Attribute;
