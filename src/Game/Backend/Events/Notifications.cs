/*
 * Announces whether registering or unregistering a device for push messages, fetching messages or
 * posting one succeeded. GWManager hands Raise of the two device failure signals straight to
 * Execute as the failure callback, so their arguments must keep the shape of that callback.
 */
namespace Game.Backend.Events;

public static class Notifications
{
    public static readonly Signal<string?> OnDeviceRegistrationSucceeded = new();
    public static readonly Signal<GWException, string?> OnDeviceRegistrationFailed = new();
    public static readonly Signal<string?> OnDeviceUnregistrationSucceeded = new();
    public static readonly Signal<GWException, string?> OnDeviceUnregistrationFailed = new();
    public static readonly Signal<List<GWNotificationMessage>, string?> OnNotificationMsgsReceived = new();
    public static readonly Signal<GWException, string?> OnNotificationReqFailed = new();
    public static readonly Signal<string?> OnPostNotificationSuccess = new();
    public static readonly Signal<GWException, string?> OnPostNotificationFailed = new();
}
