/*
 * Holds fetched settings by key, where a value may be null.
 */
using System.Text.Json.Nodes;

namespace Game.Backend.AppConfig;

public sealed record GWAppConfig(IReadOnlyDictionary<string, JsonNode?> entries);
