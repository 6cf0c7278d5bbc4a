/*
 * Lets an event ID broadcast itself, by passing the call on to Messenger.
 */
using Nimbril;

public static class MessengerExtension
{
    public static void Broadcast(this EventID eventID) => Messenger.Broadcast(eventID);

    public static void Broadcast<T>(this EventID eventID, T param) => Messenger.Broadcast(eventID, param);
}
